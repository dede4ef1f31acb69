import { getRecord, STORAGE_IDENTIFIERS } from '@/utils/storage';

/**
 * What was put into the bag to be bought alone, and not taken out again: a subscription or a membership.
 */
export const readLeftPurchase = async (): Promise<string[]> => {
  const left: unknown = await getRecord(STORAGE_IDENTIFIERS.LONE_PURCHASE);
  return Array.isArray(left) ? left : [];
};
