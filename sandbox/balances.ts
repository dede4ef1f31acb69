import type { Customer } from './customerRecord';
import { customersOf, isMember } from './customers';
import { isoDay } from './data/days';
import { stores } from './data/stores';
import { recordsOf, type World } from './world';

/** Money that a customer holds with the shop. */
export interface PartialBalance {
  id: number;
  type: 'SALDOS' | 'VALES' | 'NOTAS CREDITO';
  balance: number;
  expiration_date: string | null;
  store_name: string;
}

const firstBalances = (customer: Customer): PartialBalance[] => {
  const store_name = stores.find(({ id }) => String(id) === customer.favoriteStoreId)?.name ?? '';
  const entry = (
    index: number,
    type: PartialBalance['type'],
    balance: number,
    expiration_date: string | null = null,
  ) => ({ id: customer.recordId * 100 + index, type, balance, expiration_date, store_name });
  const vale = entry(1, 'VALES', 100, isoDay(45));
  if (!isMember(customer)) return [vale];
  return [
    entry(2, 'SALDOS', 350.5),
    vale,
    entry(3, 'VALES', 50.5, isoDay(12)),
    entry(4, 'NOTAS CREDITO', 219.9, isoDay(80)),
  ];
};

/** By customer number. What is spent is taken out of the entries. */
export const balancesOf = recordsOf(
  (world) =>
    new Map(
      [...customersOf(world).values()].map((customer) => [
        customer.number,
        firstBalances(customer),
      ]),
    ),
);

/** Vales end with their last day. */
export const hasEnded = ({ expiration_date }: PartialBalance): boolean =>
  expiration_date !== null && expiration_date < isoDay(0);

/** What a customer can still spend, as the backend answers it. */
export const balanceAnswer = (world: World, customerNumber: string) => {
  const all = balancesOf(world).get(customerNumber) ?? [];
  const partial_balances = all.filter((entry) => entry.balance > 0 && !hasEnded(entry));
  const cents = partial_balances.reduce((sum, { balance }) => sum + Math.round(balance * 100), 0);
  return { total_balance: cents / 100, partial_balances };
};
