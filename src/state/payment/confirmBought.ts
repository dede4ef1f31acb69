import { isMembership, type PurchaseKind } from '@/domain/purchaseKinds';
import { selectCart } from '@/state/cart/cartSelectors';
import { orderCreationStatusSelector } from '@/state/order/orderSelectors';
import { isOfCart, type SentOrder, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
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
  confirmBought((sent) => kinds.includes(sent.kind) && sent);

/** The same for a bag that the shop has put away: its payment is about to be registered. */
export const confirmBoughtBag = (): AppThunk<Promise<boolean>> => (dispatch, getState) => {
  const { id } = selectCart(getState());
  const isIt = (sent: SentOrder) => !isMembership(sent) && !isOfCart(sent, id);
  return dispatch(confirmBought((sent) => isIt(sent) && { ...sent, leftPageAt: Date.now() }));
};

const confirmBought =
  (pick: (sent: SentOrder) => SentOrder | false): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isShown = () => orderCreationStatusSelector(getState()) === 'success';
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    for (const sent of await orders.read()) {
      if (isShown()) return true;
      const picked = pick(sent);
      // One that she has seen confirmed was another purchase.
      if (!picked || sent.seen) continue;
      const standing = await findStanding(picked, orders, LOOKS);
      if (!orders.isHere()) return false;
      // Whoever else has noticed may have been faster.
      if (standing.how !== 'placed' || isShown() || isPayingElse(standing.sent)) continue;
      dispatch(openOrder(standing.sent));
      if (isMembership(sent)) void dispatch(followOrder(standing.sent));
    }
    return isShown();
  };
