/** The lists in which the backend keeps a customer's orders. */
export type OrderKind = 'delivery' | 'pickup' | 'apartado' | 'pickit';

/** One order in a list of past ones. */
export interface OrderHistoryEntry {
  /** The number that the customer knows; absent until the back office has one. */
  orvale_id?: number | string;
  /** The backend's id, with which the details are asked for. */
  magento_order_id: number | string;
  status: string;
  /** 2024-06-30 17:05:00 */
  created_at: string;
  grand_total: number;
  /** Only of orders that are collected. */
  store_name?: string;
  has_details: boolean;
  eligible_for_survey: boolean;
}

/** What its details don't tell. */
export type ListedOrder = Pick<OrderHistoryEntry, 'orvale_id' | 'eligible_for_survey'>;

/** At most ten orders of those that match. */
export interface OrderHistoryPage {
  /** Over all pages. */
  total_count: number;
  orders: OrderHistoryEntry[];
}

export interface OrderDetails {
  order_id: number | string;
  /** Only of orders that are collected. */
  store_id?: number | string;
  status: string;
  /** In UTC. */
  order_date: string;
  delivery: {
    /** One of `OrderDelivery`. */
    method: string;
    courierName?: string;
    guideNumber?: string;
    price?: number;
  };
  products: {
    id_art: string;
    name: string;
    /** The path of the picture on the image service. */
    image: string;
    qty_ordered: number;
    color: string;
    size_label: string;
    price: number;
  }[];
  payment: {
    /** One of `PAYMENT_METHOD`. */
    payment_method: string;
    amount: number;
    /** At the provider. */
    reference?: string | null;
    details?: { type: string; amount: number }[];
  }[];
  mercado_pago_preference_id?: string | null;
  shipping_address?: {
    firstname: string;
    lastname: string;
    street?: string[] | null;
    colony: string;
    postcode: string;
    city: string;
    region: string;
  };
  subtotal_price: number;
  total_price: number;
  devolution_guide_price?: number;
  discount?: number;
  coupon_code?: string | null;
  /** For returns in a store, where it is read as a barcode. */
  receipt_id?: string;
}

/** How near a member is to the sales festival's goal. */
export interface ContestDetails {
  customerId: number | string;
  goal: number;
  current: number;
  missing: number;
  updated_date: string;
  /** Above 100 once the goal is passed. */
  percentage: number;
}
