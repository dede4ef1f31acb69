import type { CartId } from '@/domain/cart';
import {
  forgetData,
  getRecord,
  isLeftFromLastTime,
  STORAGE_IDENTIFIERS,
  storeRecord,
} from '@/utils/storage';

const { BAG_COUPON } = STORAGE_IDENTIFIERS;

interface KeptCoupon {
  cartId?: CartId;
  couponCode: string;
}

export const rememberCoupon = (cartId?: CartId, couponCode?: string | null): void => {
  if (couponCode) void storeRecord(BAG_COUPON, { cartId, couponCode } satisfies KeptCoupon);
  else void forgetData(BAG_COUPON);
};

/** The coupon that this bag had when the app ended, until its totals have come anew. */
export const findLeftCoupon = async (cartId?: CartId): Promise<string | undefined> => {
  if (!(await isLeftFromLastTime(BAG_COUPON))) return undefined;
  const kept = await getRecord<KeptCoupon>(BAG_COUPON);
  return kept && kept.cartId === cartId ? kept.couponCode : undefined;
};
