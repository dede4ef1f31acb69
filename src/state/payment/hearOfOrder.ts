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
import { logInfo } from '@/utils/logger';
import { Status } from '@/utils/status';
import { forgetData, STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';
import { endChoices } from './endChoices';
import { closePageOf } from './inside/providerPages';
import { isOrderShown } from './showOrder';

/**
 * Whoever hears something of an order writes it down here. One that has come to stand takes the place of her
 * other tries at the same purchase, which stay on record, for they can still be paid from her orders.
 */
export const hearOfOrder =
  (sent: SentOrder, news: News): AppThunk<Promise<Heard | undefined>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(sent.customerId);
    const heard = await orders.hear(sent, news);
    if (heard?.sent.renews && heard.sent.stage === 'paid' && orders.isHere()) {
      // The shop may count it hours later, and nobody reminds her meanwhile.
      if (news.how === 'none') await forgetData(STORAGE_IDENTIFIERS.HIDE_CINTILLO);
      else await storeData(STORAGE_IDENTIFIERS.HIDE_CINTILLO, heard.sent.renews);
    }
    if (heard && (heard.before.stage !== heard.sent.stage || news.how === 'none')) {
      const { stage, orderId } = heard.sent;
      const status = news.how === 'none' ? 'ended' : stage;
      logInfo({ message: `Order on its way: ${heard.before.stage}`, status, orderId });
    }
    if (!heard || isStanding(heard.before) || !isStanding(heard.sent)) return heard;
    const last = heard.sent;
    void keepBoughtOut(last);
    if (last.kind === 'bag' && orders.isHere()) {
      const state = getState();
      const isConfirmed =
        state.order.loading === Status.LOADING || isOrderShown(state, last.orderId);
      // It may still fail on its confirmation, which ends them when she leaves it, or when the app ends there.
      if (isConfirmed && !selectHasOthers(state, goodsOf(last))) {
        await forgetData(STORAGE_IDENTIFIERS.CHECKOUT_CHOICES);
      } else dispatch(endChoices(last.document));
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
