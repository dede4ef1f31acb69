import { toCents } from './prices';

/** The forms in which the shop owes a customer money. */
export const BALANCE_TYPE = {
  EXCHANGE_NOTES: 'NOTAS CREDITO',
  /** Called vales everywhere else: a voucher is the slip with which she pays at a till. */
  VOUCHERS: 'VALES',
  BALANCES: 'SALDOS',
} as const;
/** How her wishes name them. */
export const BALANCE_CATEGORY = { NOTES: 'notes', VALE: 'vale', BALANCE: 'balance' } as const;
/** How an order names them. */
const BALANCE_CHAR = { NOTES: 'N', VALE: 'V', BALANCE: 'S' } as const;

export type BalanceCategory = (typeof BALANCE_CATEGORY)[keyof typeof BALANCE_CATEGORY];
type BalanceChar = (typeof BALANCE_CHAR)[keyof typeof BALANCE_CHAR];

/** One entry of the money that a customer holds with the shop. */
export interface PartialBalance {
  id: number | string;
  /** One of `BALANCE_TYPE`. */
  type: string;
  balance: number | string;
  expiration_date?: string | null;
}

/** What an order takes from one entry. */
export interface UsedBalanceEntry {
  amount: number;
  id: PartialBalance['id'];
  type: BalanceChar;
}

export interface UsedBalanceValues {
  balance: UsedBalanceEntry[];
  vales: UsedBalanceEntry[];
  changeNotes: UsedBalanceEntry[];
}

export interface BalanceLists {
  balances: PartialBalance[];
  vales: PartialBalance[];
  changeNotes: PartialBalance[];
}

interface Taken {
  partials: UsedBalanceEntry[];
  total: number;
}

export type BalanceAllocation = Record<keyof UsedBalanceValues, Taken>;

/** What a customer has said of a kind herself. The others are spread for her. */
export interface BalanceWishes {
  /** The only credit notes, and vales, that may pay. */
  notes?: PartialBalance['id'][];
  vale?: PartialBalance['id'][];
  /** The most that her balances may pay. The pesos of all that is left mean its cents, too. */
  balance?: number;
  /** What she has ticked last pays before the rest. */
  first?: TickedKind;
}

/** The kinds of which she ticks single entries. */
export type TickedKind = 'notes' | 'vale';

type Comparator = (a: PartialBalance, b: PartialBalance) => number;

const expiry = ({ expiration_date }: PartialBalance) =>
  expiration_date ? Date.parse(expiration_date) : Number.MAX_VALUE;

/** What expires first goes first, what never does last. */
export const sortByDate: Comparator = (a, b) => expiry(a) - expiry(b);
export const sortById: Comparator = (a, b) => (a.id < b.id ? -1 : 1);
export const sortByBalance: Comparator = (a, b) => Number(a.balance) - Number(b.balance);
/** Vales end, too; of those that end together the first one that she was given goes first. */
const sortVales: Comparator = (a, b) => sortByDate(a, b) || sortById(a, b);

export const toBalanceLists = (entries: PartialBalance[]): BalanceLists => {
  const ofType = (wanted: string) => entries.filter(({ type }) => type === wanted);
  return {
    balances: ofType(BALANCE_TYPE.BALANCES).sort(sortByBalance),
    vales: ofType(BALANCE_TYPE.VOUCHERS).sort(sortById),
    changeNotes: ofType(BALANCE_TYPE.EXCHANGE_NOTES).sort(sortByDate),
  };
};

/**
 * Chooses what pays an amount: first the credit notes, then the vales, then the balances. Only the
 * last entry of a kind is used in part. Vales that she ticked last come before the notes.
 */
export const balanceChooser = (
  { balances, vales, changeNotes }: BalanceLists,
  amountNeeded: number,
  wishes: BalanceWishes = {},
  onlyBalances = false,
): BalanceAllocation => {
  let missing = toCents(amountNeeded);

  const take = (entries: PartialBalance[], type: BalanceChar, limit = Number.POSITIVE_INFINITY) => {
    // No card would take the cents alone.
    const isRest = limit > 0 && limit >= Math.floor(missing / 100);
    const most = isRest ? missing : toCents(limit);
    const partials: UsedBalanceEntry[] = [];
    let taken = 0;
    for (const { id, balance } of entries) {
      const cents = Math.min(toCents(balance) || 0, most - taken);
      if (cents <= 0) continue;
      taken += cents;
      partials.push({ amount: cents / 100, id, type });
    }
    missing -= taken;
    return { partials, total: taken / 100 };
  };

  const among = (entries: PartialBalance[], ids?: PartialBalance['id'][]) =>
    entries.filter(({ id }) => !onlyBalances && (!ids || ids.includes(id)));
  const takeVales = () => take(among(vales, wishes.vale).sort(sortVales), BALANCE_CHAR.VALE);

  const ticked = wishes.first === 'vale' && takeVales();
  return {
    changeNotes: take(among(changeNotes, wishes.notes).sort(sortByDate), BALANCE_CHAR.NOTES),
    vales: ticked || takeVales(),
    balance: take([...balances].sort(sortByBalance), BALANCE_CHAR.BALANCE, wishes.balance),
  };
};
