import { remoteConfigs } from '@/config/remoteConfig';
import { isBrokenOff, isPaid } from '@/domain/orderProgress';
import { isGatewayPayment } from '@/domain/payment';
import { leaveOut, type Piece } from '@/domain/pieces';
import { ORDER_LISTS } from '@/routes/places';
import { getMyHistoricOrders, getOrderDetails } from '@/services/orderHistoryService';
import type { SentOrder, SentOrders } from '@/state/order/sentOrder';
import { hasVoucher } from '@/state/payment/orderStanding';

/**
 * Two phones can order the same bag, and the shop puts it away for whoever pays. Answers which of these
 * goods no other order has since taken: what she bought before, she wants once more. Fails when her orders
 * can't be read.
 */
export const leaveBought = async <Goods extends Piece>(
  { customerId, sentAt, orderId }: SentOrder,
  goods: Goods[],
  orders: SentOrders,
): Promise<Goods[]> => {
  const known = [orderId, ...(await orders.read()).map((sent) => sent.orderId)].map(String);
  // A shop without pickup points needn't know their list.
  const hasPickupPoints = remoteConfigs.pickitFlag()?.app;
  const lists = ORDER_LISTS.filter((list) => list !== 'pickit' || hasPickupPoints);
  const pages = await Promise.all(
    lists.map((list) => getMyHistoricOrders(customerId, 1, list, sentAt)),
  );
  let left = goods;
  for (const { magento_order_id: id, has_details } of pages.flatMap((page) => page.orders)) {
    if (left.length === 0) break;
    if (!has_details || known.includes(String(id))) continue;
    const details = await getOrderDetails(customerId, id);
    const isAtProvider = details.payment.some(isGatewayPayment);
    const isBought =
      isPaid(details) || (!isBrokenOff(details) && (!isAtProvider || (await hasVoucher(details))));
    const ordered = details.products.map(({ id_art, qty_ordered }) => ({
      sku: id_art,
      qty: qty_ordered,
    }));
    if (isBought) left = leaveOut(left, ordered);
  }
  return left;
};
