import type { SelectedDelivery, SelectedPickupStore } from '@/domain/deliveryMethods';
import type { OrderDeliveryInfo, OrderDocument } from '@/domain/orderDocument';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { Status } from '@/utils/status';

export type OrderId = number | string;

export interface OrderCreated {
  /** Of the wait until the backend has finished the order. */
  orderStatusLoading: Status;
  payOnStore: boolean;
  /** The backend's id, by which providers know the order too. */
  magentoOrderId?: OrderId;
  created?: boolean;
  /** Where it goes: the chosen store, or the chosen delivery. */
  confirmationInfo?: SelectedDelivery | SelectedPickupStore | null;
  deliveryMethod?: OrderDeliveryInfo['delivery_method'];
  /** The number that the customer knows. */
  orderId?: number | string;
  status?: string;
  /** The payment provider's own word. */
  paymentStatus?: string;
}

/** The order as the checkout puts it together, and what became of it. */
export interface OrderState extends OrderDocument {
  loading: Status;
  orderCreated: OrderCreated;
  /** What is bought; known once it is confirmed. */
  kind?: PurchaseKind;
  /**
   * "unknown": no answer came, and whether there is an order could not be found out either.
   * "unconfirmed": there is one, and nobody knows whether she has paid it.
   * "codeRefused": there is none until she confirms the use of her credit with another code.
   */
  creationStatus: 'success' | 'paymentFailure' | 'unknown' | 'unconfirmed' | 'codeRefused' | null;
  /** The goods go to a client of the member, or to a pickup point. */
  deliverToFinalCustomer: boolean;
}

export const orderInitialState: OrderState = {
  loading: Status.IDLE,
  orderCreated: { orderStatusLoading: Status.IDLE, payOnStore: false },
  creationStatus: null,
  kind: undefined,
  customer: undefined,
  order: undefined,
  delivery: undefined,
  payment_details: undefined,
  deliverToFinalCustomer: false,
};
