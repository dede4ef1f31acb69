import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';
import { deleteData, getData, STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';
import { removeItemsFromCart } from './cartOperations';
import { selectCart } from './cartSelectors';

const { LONE_PURCHASE } = STORAGE_IDENTIFIERS;

/**
 * What was put into the bag to be bought alone, and not taken out again: a subscription or a membership.
 */
export const readLeftPurchase = async (): Promise<string[]> => {
  const left: unknown = JSON.parse((await getData(LONE_PURCHASE)) ?? '[]');
  return Array.isArray(left) ? left : [];
};

/** Nothing but these: what she wants to have stays. */
export const dropFromBag =
  (skus: string[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const findLeft = () => selectCart(getState()).items.filter(({ sku }) => skus.includes(sku));
    if (findLeft().length === 0) return;
    await dispatch(removeItemsFromCart(findLeft()));
    if (!isSameSession()) return;
    // She may be trying another one by now, which has its own note.
    const isOther = (await readLeftPurchase()).some((sku) => !skus.includes(sku));
    if (isOther) return;
    // Without a network they stay for now: the next start tries again.
    if (findLeft().length > 0) await storeData(LONE_PURCHASE, JSON.stringify(skus));
    else await deleteData(LONE_PURCHASE);
  };
