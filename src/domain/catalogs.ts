import type { CustomerNumber } from './customer';
import {
  areMarginsAlike,
  customMarginFields,
  type EarningsMargin,
  fillMargins,
  getMarginType,
} from './margins';
import type { ProductSummary, SearchClause, SearchHit } from './search';

type CatalogId = number | string;

/** One of the shop's catalogs, as a digital and mostly also as a printed one. */
export interface CatalogRecord {
  product_id?: CatalogId;
  /** Takes the place of a missing `product_id`. */
  id?: CatalogId;
  /** Of the printed catalog. */
  sku?: CatalogId;
  name: string;
  /** On the web shop. What follows "catalogos" names the pictures of the pages. */
  view_url?: string | null;
  number_of_pages: number;
  cover_url?: string;
  /** Empty where there is no PDF. */
  download_url: string;
  /** Absent where the printed catalog isn't sold. */
  price_member?: number | null;
  price_customer?: number | null;
  /** A mini catalog, folded like an accordion. */
  accordion?: boolean;
  /** The member may put her prices into it without a subscription. */
  free?: boolean;
}

/** What a member may put her own prices into. */
export interface CatalogSubscriptionStatus {
  /** Of the plan that includes every catalog. */
  subscription_details?: {
    /** "2024-06-30" */
    end_date: string;
    expired: boolean;
    /** It ends soon. */
    renew_alert: boolean;
  };
  /** `id` is a catalog's `product_id`. */
  catalogs?: (CatalogRecord & { id: CatalogId; free: boolean })[];
}

/** A catalog that can be made from the products that a search found. */
export interface ExportableCatalog {
  /** As the search's catalog facet shows it. */
  name: string;
  catalog_id: CatalogId;
}

/** The kinds of custom catalog. */
export const CATALOG_TYPE = {
  /** The shop's own, with the prices of the printed one. */
  REGULAR: 'REGULAR',
  REGULAR_NO_PROMO: 'REGULAR_NO_PROMO',
  /** With the member's prices. */
  CUSTOM: 'CUSTOM',
  /** With the member's prices, and what her clients pay each week. */
  CUSTOM_INSTALLMENT: 'CUSTOM_INSTALLMENT',
  CUSTOM_INSTALLMENT_DOWNPAYMENT: 'CUSTOM_INSTALLMENT_DOWNPAYMENT',
  /** Made from search results, where the shop has no catalog of its own to fall back on. */
  CUSTOM_NO_PRICES: 'CUSTOM_NO_PRICES',
} as const;
export type CatalogType = (typeof CATALOG_TYPE)[keyof typeof CATALOG_TYPE];

export const SUBSCRIPTION_TYPES = {
  /** Every catalog, for some months. */
  SUBSCRIPTION_FULL: 'subscription-full',
  /** Catalogs bought one by one. */
  SUBSCRIPTION_INDIVIDUAL_PLUS: 'subscription-individual-plus',
  SUBSCRIPTION_INDIVIDUAL_BASIC: 'subscription-individual-basic',
} as const;
export type SubscriptionType = (typeof SUBSCRIPTION_TYPES)[keyof typeof SUBSCRIPTION_TYPES];

/** A product that is a subscription: to all catalogs for some months, or to a single one. */
export interface SubscriptionPeriod extends Pick<SearchHit, '_id'> {
  _source: Pick<
    ProductSummary,
    'product_id' | 'name' | 'price_member' | 'price_customer' | 'subscription_period' | 'images'
  >;
}

/** Subscriptions come in one size. */
export const getSubscriptionSku = ({ _source }: SubscriptionPeriod): string =>
  `${_source.product_id}96`;

/** The search for subscriptions, which are found among what has no stock. */
export interface SubscriptionFilter {
  filter: { bool: { must: (SearchClause | { terms: { inventory: boolean[] } })[] } };
}

/** The search whose results become a catalog. */
export interface SearchResultsFilters {
  query: string;
  sort_order: 'asc' | 'desc';
  sort_by?: string;
  /** The chosen filters: a `SearchRequestFilter` as JSON. */
  filter?: string;
  from: 0;
}

/** What the member writes on a custom catalog's first page. */
export interface CustomCatalogWelcome {
  message: string;
  /** Empty when she doesn't show it. */
  telephone: string;
  email: string;
  validityDays: number;
}

/** Where a finished custom catalog is. */
export interface CatalogLinks {
  pdf: string;
  /** Where her clients buy from it. */
  shoppingBag: string;
}

export interface CustomCatalogRequest {
  customer_id: CustomerNumber;
  catalog_type: CatalogType;
  catalog_id: CatalogId;
  search?: SearchResultsFilters;
  custom_store_link: boolean;
  /** Of her web store, when the catalog leads there. */
  store_id?: string;
  /** Sold-out products lose their price. */
  display_not_available_tag: boolean;
  welcome_page: { welcome_message: string; phone?: number; email?: string };
  margins: Partial<
    Pick<
      EarningsMargin,
      | 'cv_suggested_margin'
      | 'custom_range_margin'
      | 'earnings_margin'
      | 'earnings_margin_1'
      | 'earnings_margin_2'
      | 'earnings_margin_3'
      | 'earnings_margin_4'
      | 'cv_suggested_default_margin'
    >
  >;
  weekly_installments?: boolean;
  installment_weeks?: number;
  installment_percentage?: number | string;
  downpayment?: boolean;
  downpayment_percentage?: number | string;
  validity_days: number;
  use_online_catalog: boolean;
}

const withoutHerPrices: Partial<Record<CatalogType, string>> = {
  REGULAR: 'Precios impresos',
  REGULAR_NO_PROMO: 'Sin precios',
  CUSTOM_NO_PRICES: 'Sin precios',
};

/** The prices that she chose for a catalog, in her words. */
export const describePrices = ({ catalog_type, margins }: CustomCatalogRequest): string =>
  withoutHerPrices[catalog_type] ?? describeMargins(margins);

const describeMargins = (margins: Partial<EarningsMargin>): string => {
  const filled = fillMargins(margins);
  const bands = customMarginFields.map((field) => `${filled[field]}%`).join(', ');
  return {
    'cv-suggested': 'Ganancia recomendada',
    general: `Ganancia de ${filled.earnings_margin}%`,
    custom: `Ganancia según el precio (${bands})`,
  }[getMarginType(margins)];
};

/** What she earns in her web store, in her words, where a catalog has other prices of hers. */
export const describeOtherMargins = (
  type: CatalogType,
  inCatalog: Partial<EarningsMargin>,
  inStore: Partial<EarningsMargin>,
): string | undefined =>
  withoutHerPrices[type] || areMarginsAlike(inCatalog, inStore)
    ? undefined
    : describeMargins(inStore);
