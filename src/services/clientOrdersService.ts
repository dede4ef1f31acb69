import type {
  CustomCart,
  CustomCartCheckout,
  CustomCartItemChange,
  CustomCartItemInput,
  CustomCartPage,
  CustomCartPayment,
} from '@/domain/clientOrders';
import type { CustomerNumber } from '@/domain/customer';
import { SOCIA_STORE } from '@/utils/logSteps';
import { type Gaps, request, type ServiceRequest } from './request';

type CartId = CustomCart['cart_id'];
type PaymentId = CustomCartPayment['id'];

/** Which of the orders are listed; an empty text leaves nothing out. */
export interface OrderListOptions {
  filter: '' | 'created' | 'purchased';
  /** Part of the client's name. */
  search: string;
}

export const ORDERS_PER_PAGE = 10;

const step = SOCIA_STORE.ORDERS;
const encode = encodeURIComponent;
const cartPath = (cartId: CartId) => `/v1/custom-cart/${encode(cartId)}`;
const paymentPath = (paymentId: PaymentId) => `/v1/custom-cart/payments/${encode(paymentId)}`;

/** An empty order may come without its list of lines, and a line's pieces as a text. */
const requestOrder = async (details: ServiceRequest): Promise<CustomCart> => {
  const order = await request<Gaps<CustomCart, 'cart_items'>>(details);
  const lines = (order.cart_items ?? []).map((line) => ({ ...line, qty: Number(line.qty) }));
  return { ...order, cart_items: lines };
};

/** One page of the orders; pages count from 0. */
export const getSociaStoreOrders = (
  customerId: CustomerNumber,
  page = 0,
  { filter, search }: Partial<OrderListOptions> = {},
): Promise<CustomCartPage> => {
  const status = filter ? `&status=${filter.toUpperCase()}` : '';
  const find = search ? `&find=${encode(search.toLowerCase())}` : '';
  return request({
    path: `/v1/custom-cart/?customer_id=${encode(customerId)}${status}&page_size=${ORDERS_PER_PAGE}&current_page=${page}${find}`,
    log: { step, message: 'Error getting socia store order', customerId, pageRequest: page },
  });
};

export const getSociaStoreOrderCustomCart = (cartId: CartId): Promise<CustomCart> =>
  requestOrder({
    path: cartPath(cartId),
    log: { step, message: 'Error getting socia store order custom cart', cartId },
  });

export const updateSociaStoreOrderCartItem = (
  cartId: CartId,
  changes: CustomCartItemChange[],
): Promise<CustomCart> =>
  requestOrder({
    method: 'PATCH',
    path: `${cartPath(cartId)}/items`,
    body: changes,
    log: { step, message: 'Error updating socia store order item', cartId },
  });

export const deleteSociaStoreOrderCart = (cartId: CartId): Promise<unknown> =>
  request({
    method: 'DELETE',
    path: cartPath(cartId),
    log: { step, message: 'Error deleting socia order cart', cartId },
  });

/** Whether any order still has products to buy. */
export const getHasPendingOrdersItems = (customerId: CustomerNumber): Promise<{ found: boolean }> =>
  request({
    path: `/v1/custom-cart/pending-items?customer_id=${encode(customerId)}`,
    log: { step: SOCIA_STORE.GET_HAS_PENDING_ORDERS_ITEMS },
  });

/** Marks a payment as received; what isn't given stays as it was planned. */
export const patchCartPayment = (
  paymentId: PaymentId,
  amount?: number,
  date?: string,
): Promise<CustomCart> =>
  requestOrder({
    method: 'PATCH',
    path: `${paymentPath(paymentId)}/paid`,
    body: { amount, payment_date: date || undefined },
    log: { step: SOCIA_STORE.MARK_PAYMENT_AS_PAID, paymentId, amount, date },
  });

export const reopenCartPayment = (paymentId: PaymentId): Promise<CustomCart> =>
  requestOrder({
    method: 'PATCH',
    path: `${paymentPath(paymentId)}/open`,
    log: { step: SOCIA_STORE.MARK_PAYMENT_AS_OPEN, paymentId },
  });

/** Begins an order that the member writes for a client. */
export const createOrderCustomCart = (
  memberId: CustomerNumber,
  storeId: string,
): Promise<CustomCart> =>
  requestOrder({
    method: 'POST',
    path: '/v1/custom-cart',
    body: { socia_customer_id: memberId, store_id: storeId },
    log: { step, message: 'Error creating new custom cart', memberId, storeId },
  });

/** Sets a line of an order that is being written, with all its pieces. */
export const updateSociaStoreNewOrderCartItem = (
  cartId: CartId,
  line: CustomCartItemInput,
): Promise<unknown> =>
  request({
    method: 'PUT',
    path: `${cartPath(cartId)}/items`,
    body: line,
    maySendTwice: true,
    log: { step, message: 'Error updating socia store cart order items', cartId },
  });

export const deleteSociaStoreNewOrderCartItems = (
  cartId: CartId,
  skus: string[],
): Promise<unknown> =>
  request({
    method: 'DELETE',
    path: `${cartPath(cartId)}/items`,
    body: skus,
    log: { step, message: 'Error deleting socia store cart order item', cartId },
  });

/** Places the order that was being written. */
export const setCustomCartPaymentInfo = (
  cartId: CartId,
  orderCheckoutInfo: CustomCartCheckout,
): Promise<CustomCart> =>
  requestOrder({
    method: 'POST',
    path: `${cartPath(cartId)}/checkout`,
    body: orderCheckoutInfo,
    log: {
      step,
      message: 'Error addeting new custom cart checkout information',
      cartId,
      orderCheckoutInfo,
    },
  });
