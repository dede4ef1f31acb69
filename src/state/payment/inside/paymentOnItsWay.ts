import type { CustomerNumber } from '@/domain/customer';
import { findGatewayPayment, isKnownOrder, sentOrdersOf } from '@/state/order/sentOrder';
import { mayBePaidByCard } from '@/state/payment/cardIntents';
import { findStanding } from '@/state/payment/orderStanding';

const AWAITED_SECONDS = 60 * 60;

/**
 * Whether she has paid an order of which the shop hasn't heard. Asked for her balance, the shop gives up
 * what it takes for unpaid, and her money would have bought nothing.
 */
export const isPaymentOnItsWay = async (customerId: CustomerNumber): Promise<boolean> => {
  const orders = sentOrdersOf(customerId);
  for (const sent of await orders.read()) {
    if (sent.isRegistered || !findGatewayPayment(sent)) continue;
    const isCard = !sent.isComplete && sent.cardPayment && isKnownOrder(sent);
    if (isCard && !(await mayBePaidByCard(sent, false))) continue;
    const standing = await findStanding(sent, orders);
    if (isCard && standing.how === 'unpaid') return true;
    const isRecent = Date.now() / 1000 < sent.sentAt + AWAITED_SECONDS;
    if (standing.how === 'placed' && !standing.isFinal && isRecent) return true;
  }
  return false;
};
