import type { CustomerNumber } from '@/domain/customer';
import { OrderType } from '@/domain/orderCodes';
import type { OrderDocument } from '@/domain/orderDocument';
import type { OrderHistoryEntry } from '@/domain/orderHistory';
import { isGatewayPayment } from '@/domain/payment';
import { toCents } from '@/domain/prices';
import { getMyHistoricOrders, type OrderKind } from '@/services/orderHistoryService';
import { getOrderStatus } from '@/services/paymentsService';
import type { CheckoutStoresState } from '@/state/checkoutStores/checkoutStoresInitialState';
import { deleteData, getData, STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';
import type { OrderId } from './orderInitialState';

/**
 * An order on its way. The device remembers it until the customer knows what became of it, so that
 * neither a lost answer nor a restart makes two orders of one.
 */
export interface SentOrder
  extends Pick<CheckoutStoresState, 'checkoutType' | 'deliverySelected' | 'scheduleSelected'> {
  customerId: CustomerNumber;
  document: OrderDocument;
  usePayOnStore: boolean;
  /** Absent while no answer has told it. */
  orderId?: OrderId;
  /** Nothing more is needed from her: it is paid, or will be in a store. */
  isComplete?: boolean;
  /** What tells the order from others in her history, should the answer be lost. */
  earlierOrders: OrderId[] | null;
  /** The backend may take up an unpaid order of the same bag again. */
  retriedId?: OrderId;
}

/** Nobody knows whether there is an order now. */
export class UnknownOrder extends Error {}

const PAUSE_MS = 1000;

export const rememberSentOrder = (sent: SentOrder): Promise<boolean> =>
  storeData(STORAGE_IDENTIFIERS.SENT_ORDER, JSON.stringify(sent));

export const forgetSentOrder = (): Promise<void> =>
  deleteData(STORAGE_IDENTIFIERS.SENT_ORDER).catch(() => {});

/** Only her own. */
export const readSentOrder = async (customerId: CustomerNumber): Promise<SentOrder | undefined> => {
  try {
    const sent: SentOrder | null = JSON.parse(
      (await getData(STORAGE_IDENTIFIERS.SENT_ORDER)) ?? 'null',
    );
    return sent && sent.customerId === customerId ? sent : undefined;
  } catch {
    return undefined;
  }
};

/** From now on a restart leads to what became of it. */
export const completeSentOrder = async (customerId: CustomerNumber): Promise<void> => {
  const sent = await readSentOrder(customerId);
  if (sent) await rememberSentOrder({ ...sent, isComplete: true });
};

/** Whether the order stands: one that nobody has to pay now is "PENDING" only for a moment. */
export const isOrdered = ({ document, isComplete }: SentOrder, status: string | null): boolean =>
  isPlaced(status) ||
  (status === 'PENDING' &&
    (isComplete === true || !document.payment_details?.some(isGatewayPayment)));

export const isPlaced = (status: string | null): boolean =>
  status !== null && status !== 'PENDING' && status !== 'FAILED';

/** In which of her lists an order will be. */
const kindOf = (isApartado: boolean, delivery: OrderDocument['delivery']): OrderKind => {
  const method = delivery?.delivery_method;
  if (isApartado) return 'apartado';
  return method === 'pickup' || method === 'pickit' ? method : 'delivery';
};

const listOrders = async (
  customerId: CustomerNumber,
  isApartado: boolean,
  delivery: OrderDocument['delivery'],
): Promise<OrderHistoryEntry[]> =>
  (await getMyHistoricOrders(customerId, 1, kindOf(isApartado, delivery))).orders;

let earlierOrders: Promise<OrderId[] | null> = Promise.resolve(null);

/**
 * Read while she looks at the summary, they cost her no time. One that failed doesn't count: ordered
 * again, the same bag may become the same order.
 */
export const readEarlierOrders = (...history: Parameters<typeof listOrders>): void => {
  earlierOrders = listOrders(...history).then(
    (orders) => orders.filter(isAlive).map(({ magento_order_id }) => magento_order_id),
    () => null,
  );
};

const isAlive = ({ status }: OrderHistoryEntry) => status.toUpperCase() !== 'FAILED';

/** Known before the order is sent, or not at all: later they may count it. */
export const getEarlierOrders = (): Promise<OrderId[] | null> =>
  Promise.race([earlierOrders, pause().then(() => null)]);

const pause = () => new Promise((resolve) => setTimeout(resolve, PAUSE_MS));

/** Looks for the order whose answer never came. The backend may still have been at work on it. */
export const findLostOrder = async (
  sent: SentOrder,
  mostLooks = 3,
): Promise<OrderId | undefined> => {
  for (let looks = 1; ; looks++) {
    try {
      const found = await lookForOrder(sent);
      if (found !== undefined || looks === mostLooks) return found;
    } catch (error) {
      if (looks === mostLooks)
        throw new UnknownOrder('The order’s answer is lost', { cause: error });
    }
    await pause();
  }
};

const lookForOrder = async (sent: SentOrder): Promise<OrderId | undefined> => {
  const { customerId, document, earlierOrders, retriedId } = sent;
  if (retriedId !== undefined && isPlaced(await getOrderStatus(retriedId))) return retriedId;
  const isApartado = document.order?.order_type === OrderType.APARTADO;
  const orders = await listOrders(customerId, isApartado, document.delivery);
  const alive = orders.filter(isAlive);
  if (earlierOrders) {
    return alive.find(({ magento_order_id }) => !earlierOrders.includes(magento_order_id))
      ?.magento_order_id;
  }
  const total = toCents(document.order?.total_amount ?? 0);
  if (alive.some(({ grand_total }) => toCents(grand_total) === total)) {
    throw new Error('It may be this order, or an older one like it');
  }
  return undefined;
};
