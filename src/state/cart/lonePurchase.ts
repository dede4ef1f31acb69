import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';
import { forgetData, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import { removeItemsFromCart } from './cartOperations';
import { selectCart } from './cartSelectors';
import { readLeftPurchase } from './leftPurchase';

const { LONE_PURCHASE } = STORAGE_IDENTIFIERS;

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
    if (findLeft().length > 0) await storeRecord(LONE_PURCHASE, skus);
    else await forgetData(LONE_PURCHASE);
  };
