import type { ProductPromotion } from './product';

/** One product of a search answer. */
export interface SearchHit {
  _id: string;
  _source: ProductSummary;
}

export interface ProductSummary {
  product_id: string;
  name: string;
  url_key: string;
  brand?: string;
  gender?: string;
  department?: string;
  division?: string;
  category?: string;
  subcategory?: string;
  subsubcategory?: string;
  price_member: number;
  price_customer: number;
  previous_price?: number;
  previous_price_customer?: number;
  max_price_member?: number;
  max_price_customer?: number;
  images?: string[];
  offer_flag?: string;
  offer_flag_customer?: string;
  is_new?: boolean;
  is_on_catalog_vig?: boolean;
  labels?: string[];
  promotions?: ProductPromotion[];
  /** Missing, zero or false for a product that is sold out. */
  inventory?: number | boolean;
  physical_store_inventory?: {
    id: string;
    has_sizes_without_stock: boolean;
    size_inventories: { size: string; inventory: number; arrival_date?: string | null }[];
  }[];
  subscription_period?: string | number;
}

/** A product among the recommendations. */
export interface RecommendedProduct extends Omit<ProductSummary, 'images'> {
  /** Empty when there is no picture. */
  image_url: string;
}

/** One value of a facet, with the number of hits that have it. */
export interface AggregationBucket {
  key: string;
  doc_count?: number;
  from?: number;
  to?: number;
  /** On catalogs that can be exported. */
  catalog_id?: number | string;
}

interface StoreStockBucket {
  key: string | number;
  sizes_without_stock: { buckets: { key: number; doc_count: number }[] };
}

export type Aggregations = Record<string, { buckets: AggregationBucket[] } | undefined> & {
  stores?: { sizes_without_stock_by_store?: { buckets: StoreStockBucket[] } };
};

/** One page of hits, with the facets of the whole search. */
export interface SearchPage {
  hits: { total: { value: number }; hits: SearchHit[] };
  aggregations: Aggregations;
}

/** Some texts name a brand's page or a single product instead. */
export type SearchResult =
  | SearchPage
  | { landingPage: true; landingPath: string }
  | { productPage: true; productSlug: string };

export interface SortOption {
  label: string;
  id: number;
  /** Absent for the order by relevance. */
  sortBy?: string;
  sortOrder: 'asc' | 'desc';
}

/** The order in which every listing begins. */
export const relevanceSortOption: SortOption = { label: 'Relevancia', id: 0, sortOrder: 'asc' };

/** One filter choice: a facet's value, and the facet it belongs to. */
export interface SelectedFilter extends AggregationBucket {
  filterName: string;
}

/** What people read of a facet's value: a colour's goes on with its code. */
export const nameValue = ({ key }: AggregationBucket): string => key.split('|')[0] ?? '';

/** Facets may have values of the same name. */
export const isSameFilter = (one: SelectedFilter, other: SelectedFilter): boolean =>
  one.filterName === other.filterName && one.key === other.key;

export type SearchClause =
  | { terms: Record<string, string[]> }
  | { range: Record<string, { gte?: string; lte?: string }> }
  | { term: Record<string, boolean | string> }
  | { nested: { path: string; query: { bool: { must: { term: Record<string, unknown> }[] } } } };

/** The filter body of a product search. */
export interface SearchRequestFilter {
  filter: { bool: { must: SearchClause[] } };
}
