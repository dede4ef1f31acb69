import { getPackageSkus, isOneSize } from '@/domain/onboarding';
import { isDigitalMembership } from '@/domain/subscriptionProducts';
import { getOnboardingPackages } from '@/services/affiliationService';
import { removeItemFromCart } from '@/state/cart/cartOperations';
import { getCartItemsList } from '@/state/cart/cartReading';
import { selectCart } from '@/state/cart/cartSelectors';
import { dropFromBag } from '@/state/checkout/lonePurchase';
import type { AppThunk } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { readIfOwed } from '@/utils/owedReadings';

/** Brings the bag up to date. What is bought alone, and was left behind, goes, on whatever phone she tried it. */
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
  await dispatch(dropPackages());
};

/** Only members buy printed catalogs. From her bag, those of a package would make no member of her. */
const dropPackages = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isInBag = (wanted: string) =>
    selectCart(getState()).items.some(({ sku }) => sku === wanted);
  if (selectUserIsSocia(getState()) || !selectCart(getState()).items.some(isOneSize)) return;
  const packages = await getOnboardingPackages().catch(() => []);
  const skus = packages.map(getPackageSkus).filter((catalogs) => catalogs.every(isInBag));
  await dispatch(dropFromBag(skus.flat()));
};
