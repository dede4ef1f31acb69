import { catalogs } from './catalogs';
import { noOffer } from './offers';
import type { Product } from './productRecord';
import { oneSize, sizeOf } from './sizes';

const extra = (
  id: string,
  name: string,
  urlKey: string,
  price: { member: number; customer: number },
  division: string,
  subcategory: string,
  subscriptionPeriod?: number,
): Product => ({
  ...noOffer,
  id,
  name,
  urlKey,
  brand: 'CORVESSA',
  model: id,
  division,
  department: 'UNISEX',
  category: division,
  subcategory,
  material: 'NO APLICA',
  color: { name: 'BLANCO', hex: '#f3f1ec' },
  drawing: 'paper',
  design: 0,
  sizes: [sizeOf(id, oneSize, price)],
  supply: 'everywhere',
  colorIds: [],
  catalogIds: [],
  listed: false,
  subscriptionPeriod,
});

const same = (price: number) => ({ member: price, customer: price });

const memberships = [
  { id: '990001', months: 1, price: 59 },
  { id: '990003', months: 3, price: 149 },
  { id: '990006', months: 6, price: 269 },
  { id: '990012', months: 12, price: 479 },
].map(({ id, months, price }) => {
  const name = `MEMBRESIA DIGITAL ${months} ${months === 1 ? 'MES' : 'MESES'}`;
  const urlKey = `membresia-digital-${months}-meses-${id}`;
  return extra(id, name, urlKey, same(price), 'SERVICIOS', 'MEMBRESIA DIGITAL', months);
});

/**
 * A digital catalog sold one by one has the printed one's number with another beginning; its model
 * names the catalog that it opens.
 */
const digitalCatalogs = catalogs
  .filter(({ accordion }) => !accordion)
  .map(({ productId, name, slug }) => {
    const id = productId.replace(/^88/, '99');
    const urlKey = `catalogo-digital-${slug}-${id}`;
    const product = extra(id, name, urlKey, same(29), 'SERVICIOS', 'INDIVIDUAL-PERSONALIZADO', 1);
    return { ...product, model: productId };
  });

const printedCatalogs = catalogs
  .filter(({ lacks }) => lacks !== 'print')
  .map(({ productId, name, slug, priceMember, priceCustomer }) =>
    extra(
      productId,
      `Catálogo ${name}`,
      `catalogo-${slug}-${productId}`,
      { member: priceMember, customer: priceCustomer },
      'CATALOGOS',
      'CATALOGO',
    ),
  );

/** More time for a member, by months or years. */
export const renewals = [
  { id: '991006', period: 6, periodType: 'MONTHS', price: 149 },
  { id: '991101', period: 1, periodType: 'YEARS', price: 249 },
  { id: '991102', period: 2, periodType: 'YEARS', price: 449 },
].map(({ id, period, periodType, price }) => {
  const unit = periodType === 'MONTHS' ? 'meses' : period === 1 ? 'año' : 'años';
  const name = `Vigencia de ${period} ${unit}`;
  const urlKey = `vigencia-${period}-${unit.replace('ñ', 'n')}-${id}`;
  return {
    period,
    periodType,
    product: extra(id, name, urlKey, same(price), 'SERVICIOS', 'VIGENCIA'),
  };
});

/** What is sold, but not found by browsing the assortment. */
export const extraProducts: Product[] = [
  extra(
    '977370',
    'Guía de devolución de mercancía',
    'guia-de-devolucion-de-mercancia-977370',
    same(79),
    'SERVICIOS',
    'DEVOLUCIONES',
  ),
  extra(
    '112635',
    'Semestralidad Finavel',
    'semestralidad-finavel-112635',
    same(99),
    'SERVICIOS',
    'CREDITO',
  ),
  ...memberships,
  ...renewals.map(({ product }) => product),
  ...digitalCatalogs,
  ...printedCatalogs,
];
