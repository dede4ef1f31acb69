import { isMembership, type PurchaseKind } from '@/domain/purchaseKinds';
import { selectCart } from '@/state/cart/cartSelectors';
import type { SentOrder } from '@/state/order/orderCourse';
import { orderCreationStatusSelector } from '@/state/order/orderSelectors';
import { isOfCart, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId, selectUserIsSocia } from '@/state/user/userSelectors';
import { followOrder } from './followOrder';
import { isPayingElse } from './inside/confirmationMoment';
import { openOrder } from './inside/confirmOrder';
import { findStanding, LOOKS } from './orderStanding';

// Before she pays, what she has paid already is looked for, and its confirmation opens.

/**
 * Whoever is about to become or stay a member may have paid that already, on a page that was closed too
 * early. Answers whether that is so.
 */
export const confirmBoughtMembership = (...kinds: PurchaseKind[]): AppThunk<Promise<boolean>> =>
  confirmBought((sent) => kinds.includes(sent.kind));

/** She may have paid a bag already that the shop has put away. Answers whether that is so. */
export const confirmBoughtBag = (): AppThunk<Promise<boolean>> => (dispatch, getState) => {
  const { id } = selectCart(getState());
  return dispatch(confirmBought((sent) => !isMembership(sent) && !isOfCart(sent, id)));
};

const confirmBought =
  (pick: (sent: SentOrder) => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isShown = () => orderCreationStatusSelector(getState()) === 'success';
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    for (const sent of await orders.read()) {
      if (isShown()) return true;
      // One that she has seen confirmed was another purchase, unless the shop has yet to deal with a membership.
      const isAwaited = isMembership(sent) && sent.stage === 'paid';
      if (!pick(sent) || (sent.seen && !isAwaited) || sent.replacedBy !== undefined) continue;
      const standing = await findStanding(sent, orders, LOOKS);
      if (!orders.isHere()) return false;
      // Whoever else has noticed may have been faster.
      if (standing.how !== 'placed' || isShown() || isPayingElse(standing.sent)) continue;
      if (sent.seen && standing.isPaid && selectUserIsSocia(getState())) continue;
      dispatch(openOrder(standing.sent));
      if (isMembership(sent)) void dispatch(followOrder(standing.sent));
    }
    return isShown();
  };
