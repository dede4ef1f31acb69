import type { CartId } from '@/domain/cart';
import { watchSession } from '@/utils/lateAnswers';
import { forgetData, getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';

const { BAG_COUPON } = STORAGE_IDENTIFIERS;

interface KeptCoupon {
  cartId?: CartId;
  couponCode: string;
}

/** Whether the kept coupon was noted in this session, since the app was opened. */
let isOfNow = () => false;

/** That of an earlier bag stays for now: what she has added since she ordered that one moves on with it. */
export const rememberCoupon = async (
  cartId?: CartId,
  couponCode?: string | null,
): Promise<void> => {
  if (couponCode) {
    isOfNow = watchSession();
    await storeRecord(BAG_COUPON, { cartId, couponCode } satisfies KeptCoupon);
  } else if (await findCoupon(cartId)) await forgetData(BAG_COUPON);
};

export const findCoupon = async (cartId?: CartId): Promise<string | undefined> => {
  const kept = await getRecord<KeptCoupon>(BAG_COUPON);
  return kept?.cartId === cartId ? kept?.couponCode : undefined;
};

/** The coupon that this bag had when the app or her session ended, until its totals have come anew. */
export const findLeftCoupon = async (cartId?: CartId): Promise<string | undefined> =>
  isOfNow() ? undefined : findCoupon(cartId);
