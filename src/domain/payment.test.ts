import { getAmountsWith, type PaymentChoice, toApartado } from './payment';

// The shop still counts $79 for bringing it to her.
const payment: PaymentChoice = {
  ...{ subtotal: 1166.2, pendingSemesterTotalValue: 0, usedBalance: 0, usedCredit: 0 },
  usedBalanceValues: { balance: [], vales: [], changeNotes: [] },
  ...{ useMercadoPago: true, useStripe: false, usePayOnStore: false },
  apartado: { selected: false, total: 0, amount: 0, amountStore: 0 },
};
const layaway = { ...payment, apartado: toApartado(1166.2) };

test.each([
  ['a dearer delivery', payment, 30, false, { amountNow: 1196.2, amountAtStore: 0 }],
  [
    'a cheaper one, with credit that pays all of the other',
    { ...payment, usedCredit: 1166.2 },
    ...([-79, false, { amountNow: 0, amountAtStore: 0 }] as const),
  ],
  ['a layaway that is collected', layaway, -79, true, { amountNow: 55, amountAtStore: 1032.2 }],
  ['one that would be brought to her', layaway, 0, false, { amountNow: 1166.2, amountAtStore: 0 }],
])('%s', (_, choice, extra, isCollected, amounts) => {
  expect(getAmountsWith(choice, extra, isCollected)).toEqual(amounts);
});
