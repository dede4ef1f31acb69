import type { CartId } from '@/domain/cart';
import type { CustomerNumber } from '@/domain/customer';
import { findSurplus, type Piece } from '@/domain/pieces';
import { readNotes, writeNote } from '@/utils/customerNotes';
import { inTurn } from '@/utils/oneByOne';
import { settleReading } from '@/utils/owedReadings';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';

const { WAITING_GOODS } = STORAGE_IDENTIFIERS;

/** Goods that go back into her bag: `returnGoods` puts them there as soon as they wait for nothing any more. */
export interface WaitingGoods {
  goods: Piece[];
  /** The cart that they were in, and that the shop has put away. */
  cartId?: CartId;
  /** They are still in it, beside what she has ordered: they wait until the shop puts it away. */
  isOpen?: boolean;
  /** Goes with them. */
  coupon?: string;
}

/** The device keeps it for each customer, also while she is signed out. */
interface BagNote {
  /**
   * What was put into her bag to be bought alone, and not taken out again: a subscription or a membership. All
   * other goods wait until she has left it.
   */
  alone: string[];
  waiting: WaitingGoods[];
}

export const readBagNote = async (customerId: CustomerNumber): Promise<BagNote> =>
  JSON.parse((await readNotes(WAITING_GOODS))?.[customerId] ?? '{"alone":[],"waiting":[]}');

export const changeBagNote = (
  customerId: CustomerNumber,
  change: (note: BagNote) => Partial<BagNote>,
): Promise<unknown> =>
  inTurn(WAITING_GOODS, async () => {
    if (!customerId) return;
    const before = await readBagNote(customerId);
    const { alone, waiting } = { ...before, ...change(before) };
    const note: BagNote = { alone, waiting: waiting.filter(({ goods }) => goods.length > 0) };
    await writeNote(WAITING_GOODS, customerId, JSON.stringify(note));
  });

/** Once she has left, what closes behind her changes nothing. */
export const noteLeftPurchase = (customerId: CustomerNumber, alone: string[]): Promise<unknown> => {
  settleReading('purchase');
  return changeBagNote(customerId, () => ({ alone }));
};

/** Noted twice, they come back once. */
export const noteGoods = (customerId: CustomerNumber, noted: WaitingGoods): Promise<unknown> =>
  changeBagNote(customerId, ({ waiting }) => {
    const isSameCart = ({ cartId }: WaitingGoods) => String(cartId) === String(noted.cartId);
    const before = noted.cartId ? [] : waiting.filter(isSameCart).flatMap(({ goods }) => goods);
    const goods = [...noted.goods, ...findSurplus(before, noted.goods)];
    return { waiting: [...waiting.filter((one) => !isSameCart(one)), { ...noted, goods }] };
  });

/** What is left of them, once she has bought or given up these `pieces`. */
export const without =
  (pieces: Piece[]) =>
  (noted: WaitingGoods): WaitingGoods => ({ ...noted, goods: findSurplus(noted.goods, pieces) });
