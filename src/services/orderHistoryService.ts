import type { CustomerNumber } from '@/domain/customer';
import type {
  ContestDetails,
  OrderDetails,
  OrderHistoryPage,
  OrderKind,
} from '@/domain/orderHistory';
import { getServerTime } from '@/utils/serverClock';
import {
  type Gaps,
  RefusedRequest,
  readSomething,
  receive,
  request,
  send,
  UnreadableAnswer,
} from './request';

const PAGE_SIZE = 10;
const DAY_SECONDS = 86_400;
const encode = encodeURIComponent;

const historyOf = (customerId: CustomerNumber) =>
  `/v1/api-composer/orders/historic?customerId=${encode(customerId)}`;

/** Where there are no orders, the backend may send null in place of the list. */
const requestPage = (path: string): Promise<OrderHistoryPage> =>
  receive({ path }, async (response) => {
    const page = await readSomething<OrderHistoryPage>(response);
    if (page.total_count === undefined && page.orders === undefined) throw new UnreadableAnswer();
    return { total_count: page.total_count ?? 0, orders: page.orders ?? [] };
  });

/** `from` and `to` are seconds since 1970. Without `to`, up to the latest order. */
export const getMyHistoricOrders = (
  customerId: CustomerNumber,
  page = 1,
  type: OrderKind,
  from?: number,
  to?: number,
): Promise<OrderHistoryPage> => {
  const since = from === undefined ? '' : `&from=${from}`;
  const end = to ?? (from === undefined ? undefined : latestAfter(from));
  const until = end === undefined ? '' : `&to=${end}`;
  const query = `&type=${type}&pageSize=${PAGE_SIZE}&currentPage=${page}${since}${until}`;
  return requestPage(`${historyOf(customerId)}${query}`);
};

/** By the clock of a phone that is slow, what she has just bought is yet to come. */
const latestAfter = (from: number) =>
  Math.max(from, Math.floor(getServerTime() / 1000)) + DAY_SECONDS;

/** By the order's number, or a part of it. */
export const getMyHistoricOrderById = (
  customerId: CustomerNumber,
  find: string,
): Promise<OrderHistoryPage> => requestPage(`${historyOf(customerId)}&find=${encode(find)}`);

export const getOrderDetails = async (
  customerId: CustomerNumber,
  orderId: number | string,
): Promise<OrderDetails> => {
  const order = await request<OrderDetailsAnswer>({
    path: `/v1/api-composer/customers/${encode(customerId)}/orders/${encode(orderId)}`,
  });
  return {
    ...order,
    products: order.products ?? [],
    payment: (order.payment ?? []).map((payment) => ({
      ...payment,
      payment_method: payment.payment_method ?? '',
    })),
  };
};

interface OrderDetailsAnswer extends Gaps<Omit<OrderDetails, 'payment'>, 'products'> {
  payment?: Gaps<OrderDetails['payment'][number], 'payment_method'>[] | null;
}

/** What a store reads to take goods back; null for an order that can't be returned. */
export const getOrderBarcode = async (
  customerId: CustomerNumber,
  orderId: number | string,
): Promise<string | null> => {
  const path = `/v1/orders/${encode(orderId)}/customer/${encode(customerId)}/barcode`;
  try {
    return await (await send({ path })).text();
  } catch (error) {
    if (error instanceof RefusedRequest) return null;
    throw error;
  }
};

export const getContestDetails = (customerId: CustomerNumber): Promise<ContestDetails> =>
  request({ path: `/v1/orders/contest?customerId=${encode(customerId)}` });
