import type { CustomerNumber } from '@/domain/customer';
import type { Piece } from '@/domain/pieces';
import { readNotes, writeNote } from '@/utils/customerNotes';
import { settleReading } from '@/utils/owedReadings';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';

const { LONE_PURCHASE, GOODS_ASIDE } = STORAGE_IDENTIFIERS;

/**
 * What was put into her bag to be bought alone, and not taken out again: a subscription or a membership.
 * Where her session ended meanwhile, it is still there when she is back.
 */
export const readLeftPurchase = async (customerId: CustomerNumber): Promise<string[]> => {
  const notes = await readNotes(LONE_PURCHASE);
  // Earlier versions kept one list, that of whoever was signed in.
  return Array.isArray(notes) ? notes : JSON.parse(notes?.[customerId] ?? '[]');
};

/** Once she has left, what closes behind her changes nothing. */
export const noteLeftPurchase = async (
  customerId: CustomerNumber,
  skus: string[],
): Promise<void> => {
  if (!customerId) return;
  settleReading('purchase');
  await writeNote(LONE_PURCHASE, customerId, JSON.stringify(skus));
};

/** What made room for it, and comes back into her bag. */
export const readGoodsAside = async (customerId: CustomerNumber): Promise<Piece[]> =>
  JSON.parse((await readNotes(GOODS_ASIDE))?.[customerId] ?? '[]');
