import type {
  ArrivalDate,
  NearbyStore,
  NearbyStoresInventory,
  ProductFull,
  ProductInventory,
  ProductLocationRow,
} from '@/domain/product';
import type { RecommendedProduct, SearchHit } from '@/domain/search';
import type { SizebayProduct, SizebayRecommendation } from '@/services/fitAdviceService';
import type { StockAlert, StockAlertsPreferences } from '@/services/stockAlertService';
import { Status } from '@/utils/status';

/** What the customer is about to buy. It belongs to the product on show and goes with it. */
export interface Purchase {
  /** Of the chosen size. */
  sizeSku: string | null;
  quantity: number;
}

export interface ProductState {
  /** A new object whenever the page asks for a product: only the latest one is waited for. */
  request: object;
  /** The product that is asked for; null while no product's page is open. */
  urlKey: string | null;
  /** What was known of it before: drawn until the product itself is there. */
  preview: ProductFull | null;
  purchase: Purchase;
  generalStatus: Status;
  availabilityStatus: Status;
  relatedProductsStatus: Status;
  applicableProductsStatus: Status;
  nearbyStoresStatus: Status;
  selectedProduct: ProductFull | null;
  selectedProductSizes: ProductInventory | null;
  relatedProducts: RecommendedProduct[];
  /** Instead of what a store refused to sell. */
  suggestedProducts: RecommendedProduct[];
  /** What the product's bundle can be made of. */
  applicableProducts: SearchHit[];
  /** The stock of one size, the customer's own store first. */
  nearbyStores: NearbyStoresInventory;
  /** The stock of every size, by its label. */
  otherStores: Record<string, NearbyStore[]>;
  /** When the stores get a size, by its label. */
  arrivalDates: Record<string, string[]>;
  arrivalDatesResponse: ArrivalDate[];
  /** Where the product stands in the customer's own store. */
  productLocation: ProductLocationRow[];
  stockAlerts?: StockAlert[];
  stockAlertsStatus: Status;
  createStockAlertStatus: Status;
  deleteStockAlertStatus: Status;
  stockAlertsPreferences?: StockAlertsPreferences;
  sizebayProductInfo: SizebayProduct | null;
  sizebayRecommendation?: SizebayRecommendation;
}

export const productInitialState: ProductState = {
  request: {},
  urlKey: null,
  preview: null,
  purchase: { sizeSku: null, quantity: 1 },
  // A page that opens shows its placeholders at once.
  generalStatus: Status.LOADING,
  availabilityStatus: Status.LOADING,
  relatedProductsStatus: Status.LOADING,
  applicableProductsStatus: Status.LOADING,
  nearbyStoresStatus: Status.LOADING,
  selectedProduct: null,
  selectedProductSizes: null,
  relatedProducts: [],
  suggestedProducts: [],
  applicableProducts: [],
  nearbyStores: { sku: null, size_label: null, store_inventories: [] },
  otherStores: {},
  arrivalDates: {},
  arrivalDatesResponse: [],
  productLocation: [],
  stockAlertsStatus: Status.IDLE,
  createStockAlertStatus: Status.IDLE,
  deleteStockAlertStatus: Status.IDLE,
  sizebayProductInfo: null,
};
