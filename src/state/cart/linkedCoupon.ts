import type { CustomerNumber } from '@/domain/customer';
import { forgetData, getData, getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';

const { LINKED_COUPON } = STORAGE_IDENTIFIERS;

/** A coupon that waits for a filled bag: a link has brought it, or she has emptied the bag that had it. */
export interface LinkedCoupon {
  coupon?: string;
  /** With what in her bag it was refused last. */
  refusedWith?: string;
  /** Who was signed in first since it waits. Nobody else who signs in gets it. */
  customerId?: CustomerNumber;
}

export const keepCoupon = (linked: LinkedCoupon) => storeRecord(LINKED_COUPON, linked);

/** Earlier versions kept the coupon's text alone. */
export const readKeptCoupon = async (customerId: CustomerNumber): Promise<LinkedCoupon> => {
  const kept = (await getRecord<LinkedCoupon>(LINKED_COUPON)) ?? {
    coupon: (await getData(LINKED_COUPON)) ?? undefined,
  };
  const hers = { ...kept, customerId: kept.customerId || customerId };
  if (customerId && hers.customerId !== customerId) return {};
  if (hers.coupon) void keepCoupon(hers);
  return hers;
};

export const forgetKeptCoupon = () => forgetData(LINKED_COUPON);
