import type { PickitPoint } from './pickupPoint';

/** The server's id of a cart, kept as it was received. */
export type CartId = number | string;

/** One line of the bag. */
export interface CartLine {
  productId: string;
  /** The SKU of the size. */
  sku: string;
  name: string;
  /** What this user pays: the member's or the customer's price. */
  price: number;
  /** The same without promotions, which only the bag's totals know. */
  usualPrice?: number;
  model: string;
  thumbnail: string;
  division: string;
  imageUrls: string[];
  priceCustomer: number;
  priceMember: number;
  attributes: { color?: string; size: string; sizeLabel?: string; corrida?: string };
  /** The server's id of the line, once it has one. */
  itemId?: number;
  qty?: number;
  /** The shop couldn't tell what it is. It is asked again before she pays. */
  isUnread?: boolean;
}

/** A line that a screen is putting together; the server only needs its `sku` and `qty`. */
export type NewCartItem = Partial<Omit<CartLine, 'attributes'>> & {
  urlKey?: string;
  attributes?: Partial<CartLine['attributes']>;
};

/** What the server says of one line. */
export interface CartTotalsLine {
  sku: string;
  name: string;
  qty: number;
  price: number;
  /** The line's amounts after promotions and discounts. */
  adjusted_prices: number[];
}

export interface CartPromotion {
  promo_id: number | string;
  title: string;
  value: number;
}

interface CartCustomTotals {
  /** What the order costs. */
  grand_total: number;
  /** Absent or 0 without a return guide. */
  devolution_guide_price?: number;
  promotions?: CartPromotion[];
}

/** Amounts are in pesos. */
export interface CartTotals {
  subtotal: number;
  itemsQty: number;
  /** Negative when a coupon applies. */
  discountAmount: number;
  couponCode?: string | null;
  couponId?: number | string | null;
  subtotalWithDiscount: number;
  shippingAmount: number;
  /** Comes on top of the usual delivery price. */
  additionalShippingAmount?: number;
  items?: CartTotalsLine[];
  customTotals?: CartCustomTotals;
  /** The order is created with it: it tells the server which totals the customer saw. */
  cartTotalHeader?: string;
  /** What was asked for besides: the guide for sending goods back, the credit line's fee. */
  hasDevolutionGuide?: boolean;
  useCredit?: boolean;
}

/** The bag. All that isn't in an empty one arrives with the totals. */
export interface Cart {
  id?: CartId;
  items: CartLine[];
  /** The products' subtotal. */
  total: number;
  /** Pieces, also of lines that aren't loaded yet. */
  itemsQty: number;
  couponCode?: string | null;
  couponId?: number | string | null;
  /** What the bag screens show as its total. */
  subtotalWithDiscount?: number;
  discountAmount?: number;
  promotions?: CartPromotion[];
  shippingAmount?: number;
  customTotals?: CartCustomTotals;
  totals?: CartTotals;
}

/** What the checkout knows of the delivery to a pickup point. */
export interface PickitData {
  /** The page on which a point is chosen. */
  mapUrl: string;
  /** Under which the backend tells the chosen point. */
  uuid: string;
  point?: Partial<PickitPoint>;
}

/** One product in an analytics event. */
export interface AnalyticsItem {
  item_id: string;
  price: number;
  discount: number;
  quantity: number;
  [field: string]: unknown;
}

/** The bag as analytics events describe it. */
export interface AnalyticsCart {
  currency: 'MXN';
  value: number;
  items: (AnalyticsItem & { index: number })[];
}
