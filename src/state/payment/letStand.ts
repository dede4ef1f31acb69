import { selectHasOthers } from '@/state/cart/cartSelectors';
import { keepBoughtOut } from '@/state/checkout/lonePurchase';
import {
  areSamePurchase,
  cartOf,
  goodsOf,
  isKnownOrder,
  isOfCart,
  type KnownOrder,
  sentOrdersOf,
} from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { forgetData, STORAGE_IDENTIFIERS } from '@/utils/storage';
import { closePageOf } from './inside/providerPages';

/**
 * Nothing more is needed from her for this order, so it takes the place of her other tries at the same
 * purchase. Those stay on record, for they can still be paid from her orders.
 */
export const letStand =
  (sent: KnownOrder, paymentStatus?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(sent.customerId);
    const last = await orders.findSame(sent);
    if (paymentStatus) await orders.update(sent, { paymentStatus });
    if (!last || last.isComplete) return;
    await orders.update(sent, { isComplete: true, isInDoubt: false, isCartOpen: undefined });
    void keepBoughtOut(last);
    // Should the app end on the confirmation, the next bag doesn't begin with this one's layaway or balance.
    const isWhole = !selectHasOthers(getState(), goodsOf(last));
    if (last.kind === 'bag' && isWhole && orders.isHere()) {
      await forgetData(STORAGE_IDENTIFIERS.CHECKOUT_CHOICES);
    }
    if (last.replacedBy !== undefined) return;
    for (const other of (await orders.read()).filter(isKnownOrder)) {
      if (other.isComplete || !orders.isHere()) continue;
      if (areSamePurchase(other, last)) {
        await orders.update(other, { replacedBy: sent.orderId });
        void dispatch(closePageOf(other.orderId));
      } else if (isOfCart(other, cartOf(last))) {
        await orders.update(other, { cartTakenBy: sent.orderId });
      }
    }
  };
