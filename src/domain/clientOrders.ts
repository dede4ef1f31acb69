import type { Contact } from './customer';

/** One page of the orders that a member's clients sent through her web store. */
export interface CustomCartPage {
  custom_carts: CustomCart[];
  total_count: number;
  total_pages: number;
}

/** A client's order. */
export interface CustomCart {
  cart_id: string;
  order_id: number | string;
  /** "created" while something is left to buy, "purchased" after; an order being written has others. */
  status: string;
  contact?: Contact;
  order_created_at: string;
  grand_total: number;
  customer_notes?: string;
  payment_options?: CustomCartPaymentOption[];
  selected_payment_option?: {
    type: CustomCartPaymentType;
    payment_detail: CustomCartPaymentDetail;
  };
  cart_items: CustomCartItem[];
}

/** Whether anything is left in it; all of a cancelled order's products were taken out. */
export const hasProducts = ({ cart_items }: Pick<CustomCart, 'cart_items'>): boolean =>
  cart_items.some(({ status }) => status !== 'canceled');

export type CustomCartPaymentType = 'cash' | 'installments';

/** A way in which the client can pay. Its amounts may be numeric texts. */
export interface CustomCartPaymentOption {
  type: CustomCartPaymentType;
  grand_total: number | string;
  weekly_payments?: number | string;
  installment_weeks?: number | string;
  downpayment?: number | string;
}

interface CustomCartPaymentDetail {
  /** The first payment is a down payment. */
  downpayment: boolean;
  paid: number;
  left: number;
  payments: CustomCartPayment[];
}

export interface CustomCartPayment {
  id: number | string;
  amount: number;
  date?: string;
  /** "paid"; anything else is open. */
  status: string;
}

export type CustomCartItemStatus = 'pending' | 'purchased' | 'canceled';

export interface CustomCartItem {
  sku: string;
  product_id: string;
  name: string;
  color: string;
  /** Null for a size that is no number. */
  size: number | string | null;
  /** As it is shown. */
  size_label: string;
  qty: number;
  /** What the client pays for one. */
  price: number;
  /** What the member pays for one. */
  base_price: number;
  image_urls: string[];
  installment?: { weekly_payments: number; installment_weeks: number; downpayment: number };
  status: CustomCartItemStatus;
}

export interface CustomCartItemChange {
  sku: string;
  qty: number;
  status: CustomCartItemStatus;
}

/** A line that a member adds to an order that she writes for a client. */
export interface CustomCartItemInput {
  customer_price: number;
  base_price: number;
  color: string;
  image_urls: string[];
  name: string;
  product_id: string;
  qty: number;
  /** Null for a size that is no number. */
  size: number | null;
  size_label: string;
  sku: string;
}

export interface CustomCartCheckout {
  checkout_type: CustomCartPaymentType;
  delivery: { type: 'member_delivery' };
  payment: { type: CustomCartPaymentType };
  contact_id: number | string;
  customer_notes: string;
}

/** An address of a client as it is sent. */
export interface ContactAddress {
  id?: number | string;
  postcode: string;
  street: string;
  external_number: string;
  internal_number?: string;
  state: string;
  municipality: string;
  city: string;
  colony: string;
  reference?: string;
}
