import { selectHasOthers } from '@/state/cart/cartSelectors';
import { keepBoughtOut } from '@/state/checkout/lonePurchase';
import {
  type Heard,
  isKnownOrder,
  isStanding,
  type News,
  type SentOrder,
} from '@/state/order/orderCourse';
import { areSamePurchase, goodsOf, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { forgetData, STORAGE_IDENTIFIERS } from '@/utils/storage';
import { closePageOf } from './inside/providerPages';

/**
 * Whoever hears something of an order writes it down here. One that has come to stand takes the place of her
 * other tries at the same purchase, which stay on record, for they can still be paid from her orders.
 */
export const hearOfOrder =
  (sent: SentOrder, news: News): AppThunk<Promise<Heard | undefined>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(sent.customerId);
    const heard = await orders.hear(sent, news);
    if (!heard || isStanding(heard.before) || !isStanding(heard.sent)) return heard;
    const last = heard.sent;
    void keepBoughtOut(last);
    // Should the app end on the confirmation, the next bag doesn't begin with this one's layaway or balance.
    const isWhole = !selectHasOthers(getState(), goodsOf(last));
    if (last.kind === 'bag' && isWhole && orders.isHere()) {
      await forgetData(STORAGE_IDENTIFIERS.CHECKOUT_CHOICES);
    }
    if (last.replacedBy !== undefined) return heard;
    for (const other of (await orders.read()).filter(isKnownOrder)) {
      if (isStanding(other) || !orders.isHere()) continue;
      if (areSamePurchase(other, last)) {
        await orders.update(other, { replacedBy: last.orderId });
        void dispatch(closePageOf(other.orderId));
      }
    }
    return heard;
  };
