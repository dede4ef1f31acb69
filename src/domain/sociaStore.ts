import type { CustomerNumber } from './customer';
import type { EarningsMargin } from './margins';

/** A member's own web store. */
export interface SociaStoreData {
  /** The last part of the store's public address; no two stores share one. */
  store_id: string;
  welcome_message: string;
  /** Read as a path on the image CDN, sent as a data URI. */
  photo?: string;
  /** The contacts that her clients see. */
  phone?: string;
  email?: string;
  /** Offers what the online shop delivers, and what she can fetch from her own store. */
  display_inventory_darkstore: boolean;
  display_inventory_favorite_store: boolean;
}

/** A store to be opened, with its owner and what she earns in it. */
export interface SociaStoreCreation extends SociaStoreData, Partial<EarningsMargin> {
  customer_id: CustomerNumber;
  first_name: string;
  last_name: string;
  suggestedMargins?: boolean;
}
