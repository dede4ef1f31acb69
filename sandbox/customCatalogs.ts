import { randomUUID } from 'node:crypto';
import { customCatalogPdf } from './customCatalogPdf';
import type { CatalogContent, CatalogItem, CustomCatalog } from './customCatalogRecord';
import type { Customer } from './customerRecord';
import { lowestPrice } from './data/productAnswers';
import type { Product } from './data/productRecord';
import { stockOf } from './data/stock';
import { type EarningsMargins, marginsOf } from './earningsMargins';
import { clientPriceOf, installmentsOf } from './sellingPrices';
import { recordsOf, type World } from './world';

export const catalogKinds = [
  'REGULAR',
  'REGULAR_NO_PROMO',
  'CUSTOM',
  'CUSTOM_INSTALLMENT',
  'CUSTOM_INSTALLMENT_DOWNPAYMENT',
  'CUSTOM_NO_PRICES',
] as const;
type CatalogKind = (typeof catalogKinds)[number];

/** What a member decided about her catalog. */
export interface CatalogRequest extends Partial<EarningsMargins> {
  customer_id: string;
  catalog_type: CatalogKind;
  catalog_id: string | number;
  /** Of her web store, when the catalog leads there. */
  store_id?: string;
  /** Sold-out products lose their price. */
  display_not_available_tag: boolean;
  welcome_page: { welcome_message: string; phone?: number; email?: string };
  margins: Partial<EarningsMargins>;
  validity_days: number;
}

const composeCatalog = (
  world: World,
  member: Customer,
  request: CatalogRequest,
  content: CatalogContent,
): CustomCatalog => {
  const { catalog_type, welcome_page, validity_days } = request;
  const margins = { ...marginsOf(world, member), ...request, ...request.margins };
  const toItem = (product: Product): CatalogItem => {
    const isSoldOut = request.display_not_available_tag && !stockOf(world).isAnywhere(product);
    const price = isSoldOut ? undefined : priceIn(catalog_type, product, margins);
    return {
      product,
      isSoldOut,
      price,
      isLowest: new Set(product.sizes.map((size) => size.price.member)).size > 1,
      installments: price === undefined ? undefined : planIn(catalog_type, price, margins),
    };
  };
  return {
    ...content,
    owner: `${member.firstName} ${member.fatherLastName}`,
    greeting: welcome_page.welcome_message,
    phone: welcome_page.phone,
    email: welcome_page.email,
    storeId: request.store_id,
    validUntil: validity_days ? dayIn(validity_days) : undefined,
    pages: content.pages.map((products) => products.map(toItem)),
  };
};

/** Promotions are over long before a catalog is, so they don't count. */
const priceIn = (kind: CatalogKind, product: Product, margins: EarningsMargins) => {
  const price = {
    member: lowestPrice(product, 'member'),
    customer: lowestPrice(product, 'customer'),
  };
  // Only offers are printed with their price.
  if (kind === 'REGULAR') return product.offerFlag ? price.customer : undefined;
  const isHers = kind.startsWith('CUSTOM') && kind !== 'CUSTOM_NO_PRICES';
  return isHers ? clientPriceOf(price, margins) : undefined;
};

const planIn = (kind: CatalogKind, price: number, margins: EarningsMargins) => {
  if (!kind.startsWith('CUSTOM_INSTALLMENT')) return undefined;
  const downpayment = kind === 'CUSTOM_INSTALLMENT_DOWNPAYMENT' && margins.downpayment;
  return installmentsOf(price, { ...margins, downpayment });
};

const dayIn = (days: number) => {
  const day = new Date();
  day.setDate(day.getDate() + days);
  return day.toLocaleDateString('es-MX', { dateStyle: 'long' });
};

interface BuiltCatalog {
  catalog: CustomCatalog;
  /** Absent while it is being made. */
  pdf?: Buffer;
}

/** Each under a name that nobody guesses, because whoever knows the address may read it. */
export const builtCatalogs = recordsOf(() => new Map<string, BuiltCatalog>());

/** The names of what members had built last. */
const latestBuilds = recordsOf(() => new Map<string, string>());

const buildName = ({ number }: Customer, catalogId: string | number) => `${number}/${catalogId}`;

/** Answers at once with the catalog's name; its PDF follows. */
export const buildCatalog = (
  world: World,
  member: Customer,
  request: CatalogRequest,
  content: CatalogContent,
): string => {
  const name = randomUUID();
  const built: BuiltCatalog = { catalog: composeCatalog(world, member, request, content) };
  builtCatalogs(world).set(name, built);
  latestBuilds(world).set(buildName(member, request.catalog_id), name);
  customCatalogPdf(built.catalog).then(
    (pdf) => {
      built.pdf = pdf;
    },
    (error) => console.error('A custom catalog was not built', error),
  );
  return name;
};

/** The name of the catalog that she had built last from this one, once its PDF is there. */
export const finishedCatalog = (world: World, member: Customer, catalogId: string) => {
  const name = latestBuilds(world).get(buildName(member, catalogId));
  return name && builtCatalogs(world).get(name)?.pdf ? name : undefined;
};
