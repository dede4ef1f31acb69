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

/** That of an earlier bag stays for now: what she has added since she ordered it may still move on with it. */
export const rememberCoupon = async (
  cartId?: CartId,
  couponCode?: string | null,
): Promise<void> => {
  if (couponCode) await storeRecord(BAG_COUPON, { cartId, couponCode } satisfies KeptCoupon);
  else if (!cartId || (await findCoupon(cartId))) await forgetData(BAG_COUPON);
};

export const findCoupon = async (cartId?: CartId): Promise<string | undefined> => {
  const kept = await getRecord<KeptCoupon>(BAG_COUPON);
  return kept && kept.cartId === cartId ? kept.couponCode : undefined;
};

/** The coupon that this bag had when the app ended, until its totals have come anew. */
export const findLeftCoupon = async (cartId?: CartId): Promise<string | undefined> =>
  (await isLeftFromLastTime(BAG_COUPON)) ? findCoupon(cartId) : undefined;
