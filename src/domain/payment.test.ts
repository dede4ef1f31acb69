import { divideWith, type PaymentFunds, type PaymentWishes } from './payment';

// The shop still counts $79 for bringing it to her.
const payment: PaymentWishes & PaymentFunds = {
  ...{ subtotal: 1166.2, pendingSemesterItem: null, partialBalances: [], credit: 2000 },
  ...{ paymentModality: 'total', usePayOnStore: false, balanceChosen: false, balanceWishes: {} },
  ...{ creditChosen: false, creditWish: 0, isCreditFirst: false },
  ...{ orderTokenConfig: null, orderPaymentToken: null },
};
const layaway = { ...payment, paymentModality: 'reserve' } as const;

test.each([
  ['a dearer delivery', payment, 30, false, [1196.2, 0]],
  [
    'a cheaper one, with credit that pays all of the other',
    { ...payment, creditWish: 1166.2 },
    -79,
    false,
    [0, 0],
  ],
  ['a layaway that is collected', layaway, -79, true, [55, 1032.2]],
  ['one that would be brought to her', layaway, 0, false, [1166.2, 0]],
])('%s', (_, choice, extra, isCollected, amounts) => {
  const { amountNow, apartado } = divideWith(choice, extra, isCollected);
  expect([amountNow, apartado.amountStore]).toEqual(amounts);
});
