import type { Product } from './data/productRecord';
import type { Installments } from './sellingPrices';

/** What is in a catalog, with the path of the picture on its cover. */
export interface CatalogContent {
  name: string;
  cover?: string;
  pages: Product[][];
}

export interface CatalogItem {
  product: Product;
  isSoldOut: boolean;
  /** In pesos; absent in a catalog without prices. */
  price?: number;
  /** Some sizes cost more. */
  isLowest: boolean;
  installments?: Installments;
}

export interface CustomCatalog extends Omit<CatalogContent, 'pages'> {
  owner: string;
  greeting: string;
  phone?: number;
  email?: string;
  storeId?: string;
  validUntil?: string;
  pages: CatalogItem[][];
}
