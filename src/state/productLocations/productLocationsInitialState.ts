import type { Store } from '@/domain/store';
import { Status } from '@/utils/status';

/** Where a range of a product's sizes stands inside a store. */
export interface ProductLocation {
  brand: string;
  building: string;
  imageUrl: string;
  location: string;
  name: string;
  productId: string;
  sizeRange: string;
  selectedSize: string;
  sku: string;
  tramo: string;
  level: string;
}

export interface StoreSize {
  size: string;
  label: string;
  sku: string;
}

interface ProductLocationsState {
  /** All stores, in the order in which the customer should see them. */
  getStores: { status: Status; stores: Store[] };
  /** The sizes that a store offers, by the row of the form in which the product was typed. */
  getProductSizes: Record<number, { status: Status; sizes: StoreSize[] }>;
  getProductInfo: { status: Status; products: ProductLocation[] };
}

export const productLocationsInitialState: ProductLocationsState = {
  getStores: { status: Status.IDLE, stores: [] },
  getProductSizes: {},
  getProductInfo: { status: Status.IDLE, products: [] },
};
