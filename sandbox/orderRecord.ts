import type { Product } from './data/productRecord';
import type { ProductSize } from './data/sizes';
import type { UsedBalance } from './wallet';

export type OrderKind = 'delivery' | 'pickup' | 'apartado' | 'pickit';

export type OrderStatus =
  | 'CREATED'
  | 'CONFIRMED'
  | 'SHIPPED'
  | 'DELIVERED'
  | 'READY'
  | 'SCHEDULED'
  | 'COLLECTED'
  | 'FAILED'
  | 'CANCELED'
  | 'EXPIRED';

export interface OrderLine {
  product: Product;
  size: ProductSize;
  qty: number;
  price: number;
}

/** One way of paying and what it pays. Amounts are pesos. */
export interface OrderPayment {
  method: 'mercadopago' | 'stripe' | 'pay_in_store' | 'balance' | 'credit';
  amount: number;
  /** What the provider calls the payment, once there is one. */
  reference?: string;
  /** With what it was paid there: "CREDIT_CARD", "DEBIT_CARD" or "OXXO", and whose card. */
  type?: string;
  brand?: string;
  /** Of balances. */
  details?: UsedBalance[];
}

export interface OrderAddress {
  firstname: string;
  lastname: string;
  street: string[];
  colony: string;
  postcode: string;
  city: string;
  region: string;
}

export interface NewOrder {
  cartId?: number;
  /** The customer's number. */
  owner: string;
  kind: OrderKind;
  hasReturnGuide: boolean;
  /** From where the goods come, or where they are collected. */
  storeId: number;
  address: OrderAddress;
  lines: OrderLine[];
  payments: OrderPayment[];
  subtotal: number;
  discount: number;
  shipping: number;
  returnGuide: number;
  total: number;
  coupon?: string;
  /** Paid, it makes her a member. */
  joins?: boolean;
}

export interface Order extends NewOrder {
  /** By which the shop's backend knows it. */
  id: number;
  /** By which the customer and the stores know it. */
  number: number;
  placedAt: Date;
  status: OrderStatus;
  /** Since when the order stands: nothing more is needed to place it. */
  registeredAt?: number;
  paidAt?: number;
  /** The last one at Mercado Pago; with it the payment can be opened again. */
  preferenceId?: string;
  /** Proves that she has confirmed the use of her credit line. */
  paymentToken?: string;
  courier?: string;
  guideNumber?: string;
  appointment?: { at: string; code: string };
}
