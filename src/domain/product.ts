export interface CustomAttribute {
  attribute_code: string;
  value: string | null;
}

interface TierPrice {
  customer_group_id: number;
  value: number;
}

/** One size of a product. Its SKU is the product's, followed by two digits. */
export interface ProductSize {
  sku: string;
  name: string;
  price: number;
  tier_prices: TierPrice[];
  custom_attributes?: CustomAttribute[];
}

export interface ProductPromotion {
  name: string;
  client_type: 'ANY' | 'CUSTOMER' | 'MEMBER';
  /** How many pieces must be bought for it. */
  required_quantity: number;
  discounted_price?: number | null;
  discounted_percentage?: number | null;
  end_date?: string;
  applicable_product_ids?: string[];
}

/** The record behind a product page. */
export interface ProductFull {
  sku: string;
  name: string;
  custom_attributes: CustomAttribute[];
  children: ProductSize[];
  image_urls?: string[];
  spin_urls?: string[];
  /** Few products have any. */
  video_urls?: string[] | null;
  is_new?: boolean;
  labels?: string[];
  offer_flag?: string;
  offer_flag_customer?: string;
  promotions?: ProductPromotion[];
  color_variations?: { sku: string; url_key: string; color_name: string; color_hex: string }[];
  category_path?: { name: string }[];
}

/** One size with what the page says of its product; the bag asks for its lines this way. */
export interface ProductListItem extends ProductSize {
  image_urls: string[];
  custom_attributes: CustomAttribute[];
}

/** How one size can be bought: delivered, or picked up in a store. */
export interface SizeAvailability {
  sku: string;
  size: string;
  size_label: string;
  is_available_online: boolean;
  is_available_pickup: boolean;
}

interface StoreSizeStock {
  size: string;
  size_label: string;
  quantity: number;
  sku: string;
  days_of_availability: number;
  is_available: boolean;
  /** Of this size and of those that can stand in for it; not every answer has them. */
  sku_quantity?: number;
  substitutes_quantity?: number;
}

export interface StoreInventory {
  store_id: number;
  availability: StoreSizeStock[];
}

/** The stock of one product, size by size, in the stores that were asked for. */
export interface ProductInventory {
  product_id: string;
  availabilities: SizeAvailability[];
  inventories: StoreInventory[];
}

export interface NearbyStore {
  store_id: number;
  store_name: string;
  quantity: number;
  distance: number;
  is_available: boolean;
}

/** The stock of one size in the stores around a position. */
export interface NearbyStoresInventory {
  sku: string | null;
  size_label: string | null;
  store_inventories: NearbyStore[];
}

export interface ArrivalDate {
  store_id: number;
  size: string;
  size_label: string;
  /** 30/06/2024; null for a size that is there already. */
  arrival_date: string | null;
}

/** Where a product stands inside a store, as the backend answers it. */
export interface ProductLocationRow {
  brand: string;
  building: string;
  image_url: string;
  location: string;
  name: string;
  product_id: string;
  size_range: string;
  selected_size: string;
  sku: string;
  tramo: string;
  level: string;
}
