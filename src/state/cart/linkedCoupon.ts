import type { CustomerNumber } from '@/domain/customer';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { forgetData, getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import { getCurrentCoupon } from './cartSelectors';

const { LINKED_COUPON } = STORAGE_IDENTIFIERS;

/** A coupon that waits for a filled bag: a link has brought it, or she has emptied the bag that had it. */
export interface LinkedCoupon {
  coupon?: string;
  /** With what in her bag it was refused last. */
  refusedWith?: string;
  /** Who was signed in first since it waits. Nobody else gets it, not even a visitor after her. */
  customerId?: CustomerNumber;
}

export const keepCoupon = (linked: LinkedCoupon) => storeRecord(LINKED_COUPON, linked);

/** Her bag is about to be emptied: its coupon waits for what she puts there next. */
export const keepBagCoupon = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const coupon = getCurrentCoupon(getState());
  if (coupon) await keepCoupon({ coupon, customerId: selectUserCustomerId(getState()) });
};

export const readKeptCoupon = async (customerId: CustomerNumber): Promise<LinkedCoupon> => {
  const kept = await getRecord<LinkedCoupon>(LINKED_COUPON);
  const hers = { ...kept, customerId: kept?.customerId || customerId };
  if (hers.customerId !== customerId) return {};
  if (hers.coupon) void keepCoupon(hers);
  return hers;
};

export const forgetKeptCoupon = () => forgetData(LINKED_COUPON);
