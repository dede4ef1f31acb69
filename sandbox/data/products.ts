/**
 * The shop's goods. Start here.
 *
 * `products` is the whole assortment, generated once and the same in every run: `productKinds.ts`
 * says what there is, `offers.ts` which price a product has. Nothing in a record ever changes; what
 * is left of each size in each store does, and lives in `stock.ts`.
 * Find a product with `productById`, `productBySizeSku`, `productByBarcode`, or whatever an address
 * names with `findProduct`. Turn it into what the backend answers with the functions of
 * `productAnswers.ts`, so that a card, a page and a bag line always agree.
 * `extraProducts.ts` has what is sold but not found by browsing (catalogs, memberships, the return
 * guide); search them only when the filter asks for them: `listed` is false.
 */
import { catalogs } from './catalogs';
import { type ColorName, colors } from './colors';
import { extraProducts } from './extraProducts';
import { offerOf } from './offers';
import {
  brands,
  type Department,
  modelNames,
  type ProductKind,
  productKinds,
} from './productKinds';
import type { Product, Supply } from './productRecord';
import { choicesOf } from './random';
import { type SizeCode, sizeCodesOf, sizeOf } from './sizes';

const DESIGNS_A_KIND = 5;
const COLORS_A_DESIGN = 3;
const FIRST_ID = 412306;
const ID_STEP = 37;

const supplies: Supply[] = [
  'everywhere',
  'everywhere',
  'partly',
  'everywhere',
  'everywhere',
  'everywhere',
  'oneStore',
  'everywhere',
  'partly',
  'everywhere',
  'everywhere',
  'soldOut',
  'everywhere',
  'everywhere',
  'everywhere',
  'partly',
  'coming',
  'everywhere',
  'everywhere',
];

export const slugOf = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-');

const idAt = (index: number) => String(FIRST_ID + index * ID_STEP);

const inTens = (price: number) => Math.round(price / 10) * 10 - 1;

const pricedSizes = (id: string, codes: SizeCode[], customer: number, rises: boolean) =>
  codes.map((code, position) => {
    const step = rises ? Math.floor((position * 3) / codes.length) * 50 : 0;
    return sizeOf(id, code, { customer: customer + step, member: inTens(customer * 0.78) + step });
  });

const catalogsWith = (division: string, department: Department) =>
  catalogs
    .filter(
      ({ shows }) =>
        shows.divisions.includes(division) && (shows.departments?.includes(department) ?? true),
    )
    .map(({ productId }) => productId);

/** One design in its colours. `first` is the position of its first product in the assortment. */
const designOf = (kind: ProductKind, department: Department, design: number, first: number) => {
  const { whole, pick, some } = choicesOf(`${kind.noun}/${department}/${design}`);
  const modelName = pick(modelNames);
  const name = `${kind.noun} ${modelName}`;
  const brand = pick(brands[kind.division] ?? []);
  const material = pick(kind.materials);
  const customer = inTens(whole(...kind.price));
  const colorNames: ColorName[] = some(kind.colors, COLORS_A_DESIGN);
  const colorIds = colorNames.map((_, offset) => idAt(first + offset));
  const codes = sizeCodesOf(kind.sizes, department);

  return colorNames.map((colorName, offset): Product => {
    const index = first + offset;
    const id = idAt(index);
    const supply = supplies[index % supplies.length] ?? 'everywhere';
    const sizes = pricedSizes(id, codes, customer, codes.length > 3 && design % 5 === 3);
    return {
      id,
      name,
      urlKey: `${slugOf(name)}-${id}`,
      brand,
      model: `${modelName.slice(0, 3).toUpperCase()}-${100 + design * 7 + kind.noun.length}`,
      division: kind.division,
      department,
      category: kind.category,
      subcategory: kind.subcategory,
      material,
      color: { name: colorName, hex: colors[colorName] },
      drawing: kind.drawing,
      design,
      sizes,
      supply,
      colorIds,
      catalogIds: catalogsWith(kind.division, department),
      listed: true,
      ...offerOf(index, sizes, colorIds),
      ...(supply === 'coming' && { isNew: true }),
    };
  });
};

const assortment = (): Product[] => {
  const made: Product[] = [];
  for (const kind of productKinds)
    for (const department of kind.departments)
      for (let design = 0; design < DESIGNS_A_KIND; design++)
        made.push(...designOf(kind, department, design, made.length));
  return made;
};

export const products: Product[] = [...assortment(), ...extraProducts];

const byId = new Map(products.map((product) => [product.id, product]));
const byUrlKey = new Map(products.map((product) => [product.urlKey, product]));
const byBarcode = new Map(
  products.flatMap((product) => product.sizes.map((size) => [size.barcode, product] as const)),
);

export const productById = (id: string | number) => byId.get(String(id));
export const productByUrlKey = (urlKey: string) => byUrlKey.get(urlKey);
export const productByBarcode = (barcode: string) => byBarcode.get(barcode);

/** The product of a size's SKU, with that size. */
export const productBySizeSku = (sku: string) => {
  const product = byId.get(sku.slice(0, -2));
  const size = product?.sizes.find((each) => each.sku === sku);
  return product && size && { product, size };
};

/** By any name that an address may use: number, URL key or the SKU of a size. */
export const findProduct = (name: string) =>
  byId.get(name) ?? byUrlKey.get(name) ?? productBySizeSku(name)?.product;
