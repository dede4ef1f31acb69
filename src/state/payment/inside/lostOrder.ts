import { findListOf } from '@/domain/orderDocument';
import { toCents } from '@/domain/prices';
import { getMyHistoricOrders } from '@/services/orderHistoryService';
import { isUnanswered } from '@/services/request';
import type { SentOrder } from '@/state/order/orderCourse';
import type { OrderId } from '@/state/order/orderInitialState';
import type { SentOrders } from '@/state/order/sentOrder';

const PAUSE_MS = 1000;
const pause = () => new Promise((resolve) => setTimeout(resolve, PAUSE_MS));

/**
 * Looks for the order whose answer never came. The backend may still be at work on it. Fails when
 * that can't be found out.
 */
export const findLostOrder = async (
  sent: SentOrder,
  { isHere, read }: SentOrders,
  mostLooks: number,
): Promise<OrderId | undefined> => {
  for (let looks = 1; ; looks++) {
    // The next customer's session knows nothing of it.
    if (!isHere()) throw new Error('She has left');
    try {
      const found = await lookForOrder(sent, await read());
      if (found !== undefined || looks === mostLooks) return found;
    } catch (error) {
      // One without an answer was sent twice.
      if (isUnanswered(error)) looks++;
      if (looks >= mostLooks) throw error;
    }
    await pause();
  }
};

/** What was made since it was sent, costs as much, and is none of her `others`, is it. */
const lookForOrder = async (sent: SentOrder, others: SentOrder[]): Promise<OrderId | undefined> => {
  const { customerId, document, sentAt } = sent;
  const { orders } = await getMyHistoricOrders(customerId, 1, findListOf(document), sentAt);
  const total = toCents(document.order?.total_amount ?? 0);
  return orders.find(
    ({ status, grand_total, magento_order_id: id }) =>
      status.toUpperCase() !== 'FAILED' &&
      toCents(grand_total) === total &&
      !others.some(({ key, orderId }) => key !== sent.key && String(orderId) === String(id)),
  )?.magento_order_id;
};
