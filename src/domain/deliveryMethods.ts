import type { OrderDeliveryInfo } from './orderDocument';

/** How the bag leaves the shop. */
export const CHECKOUT_TYPE = {
  /** To an address or to a pickup point. */
  DELIVERY: 'delivery',
  /** Collected in a store. */
  PICKUP: 'pickup',
} as const;
export type CheckoutType = (typeof CHECKOUT_TYPE)[keyof typeof CHECKOUT_TYPE];

export const DELIVERY_METHOD = {
  PICKUP: 'pickup',
  PICKIT: 'pickit',
  STANDARD_DELIVERY: 'standard_delivery',
  /** With a return guide. */
  RETURN_DELIVERY: 'return_delivery',
} as const satisfies Record<string, DeliveryMethod>;
export type DeliveryMethod = OrderDeliveryInfo['delivery_method'];

/** The options of the checkout's delivery step, in their order. */
export enum DELIVERY_TYPE {
  SOCIA_ADDRESS,
  STORE_ADDRESS,
  CONTACT_ADDRESS,
  PICKIT_ADDRESS,
}

/** Under these codes the backend knows the carriers; each has a price of its own. */
export const FLATRATE = {
  /** Goes with every carrier. */
  METHOD: 'flatrate',
  STANDARD_DELIVERY: 'flatrateone',
  RETURN_DELIVERY: 'flatratetwo',
  PICKUP: 'flatratethree',
  DIGITAL_PRODUCT: 'flatratethree',
  PICKIT_DELIVERY: 'flatratefour',
  /** A delivery that is paid at a store's till. */
  PAY_IN_STORE: 'flatratefive',
} as const;

/** The delivery that was chosen, as the following steps show it. */
export interface SelectedDelivery {
  deliveryMethod: DeliveryMethod;
  /** She collects it there, with a return guide or without. */
  isPickupPoint?: boolean;
  /** In one line. */
  address: string;
  city: string;
  minimumDays?: number;
  maximumDays?: number;
}

/** The store in which the order is collected, as the following steps show it. */
export interface SelectedPickupStore {
  store_name: string;
  id: string;
  city: string;
}
