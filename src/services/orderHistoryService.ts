import { services } from '@/config/buildSettings';
import type { CustomerNumber } from '@/domain/customer';
import type { ContestDetails, OrderDetails, OrderHistoryPage } from '@/domain/orderHistory';
import { readOrExplain } from './answers';
import { fetcher } from './fetcher';

/** The lists in which the backend keeps a customer's orders. */
export type OrderKind = 'delivery' | 'pickup' | 'apartado' | 'pickit';

const PAGE_SIZE = 10;
const encode = encodeURIComponent;

const historyOf = (customerId: CustomerNumber) =>
  `${services.url}/v1/api-composer/orders/historic?customerId=${encode(customerId)}`;

/** `from` and `to` are seconds since 1970. */
export const getMyHistoricOrders = async (
  customerId: CustomerNumber,
  page = 1,
  type: OrderKind,
  from?: number,
  to?: number,
): Promise<OrderHistoryPage> => {
  const since = from === undefined ? '' : `&from=${from}`;
  const until = to === undefined ? '' : `&to=${to}`;
  const query = `&type=${type}&pageSize=${PAGE_SIZE}&currentPage=${page}${since}${until}`;
  return readOrExplain(await fetcher(`${historyOf(customerId)}${query}`));
};

/** By the order's number, or a part of it. */
export const getMyHistoricOrderById = async (
  customerId: CustomerNumber,
  find: string,
): Promise<OrderHistoryPage> =>
  readOrExplain(await fetcher(`${historyOf(customerId)}&find=${encode(find)}`));

export const getOrderDetails = async (
  customerId: CustomerNumber,
  orderId: number | string,
): Promise<OrderDetails> =>
  readOrExplain(
    await fetcher(
      `${services.url}/v1/api-composer/customers/${encode(customerId)}/orders/${encode(orderId)}`,
    ),
  );

/** What a store reads to take goods back; null for an order that can't be returned. */
export const getOrderBarcode = async (
  customerId: CustomerNumber,
  orderId: number | string,
): Promise<string | null> => {
  const response = await fetcher(
    `${services.url}/v1/orders/${encode(orderId)}/customer/${encode(customerId)}/barcode`,
  );
  return response.status === 200 ? response.text() : null;
};

export const getContestDetails = async (customerId: CustomerNumber): Promise<ContestDetails> =>
  readOrExplain(
    await fetcher(`${services.url}/v1/orders/contest?customerId=${encode(customerId)}`),
  );
