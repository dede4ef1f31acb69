import { isDigitalMembership } from '@/domain/subscriptionProducts';
import { getCartItemsList, removeItemFromCart } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import type { AppThunk } from '@/state/store';
import { readIfOwed } from '@/utils/owedReadings';

/** Brings the bag up to date. Subscriptions are bought elsewhere; one that was left behind goes. */
export const reloadBag = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  readIfOwed('purchase');
  readIfOwed('hand-over');
  await dispatch(getCartItemsList({ isTold: true }));
  // What the shop couldn't tell just now it may tell a moment later; of a full bag, a few more each time.
  const countUnread = () => selectCart(getState()).items.filter(({ isUnread }) => isUnread).length;
  for (let before = Number.POSITIVE_INFINITY, now = countUnread(); now > 0 && now < before; ) {
    before = now;
    await dispatch(getCartItemsList());
    now = countUnread();
  }
  const subscriptions = selectCart(getState()).items.filter(isDigitalMembership);
  for (const { itemId } of subscriptions) {
    if (itemId !== undefined) void dispatch(removeItemFromCart(itemId, { isTold: false }));
  }
};
