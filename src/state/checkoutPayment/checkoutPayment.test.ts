import type { UnknownAction } from '@reduxjs/toolkit';
import type { OrderItem } from '@/domain/orderDocument';
import { dividePayment, getPaymentParts } from '@/domain/payment';
import { sum } from '@/domain/prices';
import { checkoutPaymentInitialState, pickPaymentWishes } from './checkoutPaymentInitialState';
import {
  checkoutPaymentReducer,
  getUserPaymentSuccess,
  paymentTakenUp,
  setBalanceChosen,
  setCreditChosen,
  setGrandTotalPayment,
  setOrderPaymentToken,
  setOrderTokenConfig,
  setPaymentGateway,
  setPaymentModality,
  setPayOnStore,
  setPendingSemesterItem,
  updateUsedCredit,
  wishForBalances,
} from './checkoutPaymentSlice';

const fee: OrderItem = {
  sku: '11263596',
  product_id: '112635',
  name: 'Semestralidad Finavel',
  image_urls: [],
  size: 0,
  qty: 1,
  price: 300,
  division: 'SERVICIOS',
  adjusted_prices: [300],
};

const balances = (amount: number) => [
  setBalanceChosen(true),
  wishForBalances({ balance: amount - 0.1 }),
];

/** What the backend tells before she can choose any of it. */
const offer = getUserPaymentSuccess({
  ...{ balance: 6000, credit: 2300, creditCanBuy: true },
  partialBalances: [
    { id: 1, type: 'SALDOS', balance: 5999.9 },
    { id: 2, type: 'VALES', balance: 0.1 },
  ],
  semesterActivation: 300,
});

const pay = (...actions: UnknownAction[]) =>
  [offer, ...actions].reduce(checkoutPaymentReducer, checkoutPaymentInitialState);

const divide = (state: typeof checkoutPaymentInitialState) => ({
  ...state,
  ...dividePayment(state),
});

const amountsOf = (...actions: UnknownAction[]) =>
  Object.fromEntries(
    getPaymentParts(divide(pay(...actions))).map(({ payment_method, amount }) => [
      payment_method,
      amount,
    ]),
  );

test('whatever is tapped in whatever order, the payments add up to the order', () => {
  const total = (grandTotal: number) => setGrandTotalPayment({ grandTotal });
  const taps: Record<string, UnknownAction[]> = {
    'tick credit': [setCreditChosen(true), setPendingSemesterItem(fee), total(1500.3)],
    'untick credit': [setCreditChosen(false), setPendingSemesterItem(null), total(1200.3)],
    'some credit': [updateUsedCredit(500)],
    'too much credit': [updateUsedCredit(5000)],
    'some balance': balances(700.2),
    'too much balance': balances(5000),
    'no vales': [wishForBalances({ vale: [] })],
    'tick balance': [setBalanceChosen(true)],
    'untick balance': [setBalanceChosen(false)],
    'lay away': [setPaymentModality('reserve')],
    'pay all now': [setPaymentModality('total')],
    'pay in the store': [setPayOnStore(true)],
    'pay by card': [setPaymentGateway('mercadopago'), setPayOnStore(false)],
    'other gateway': [setPaymentGateway('stripe')],
    'ask for a code': [setOrderTokenConfig({ enabled: true, token_required_amount: 400 })],
    'right code': [setOrderPaymentToken('token')],
    'dearer delivery': [total(1999.99)],
  };

  const wrong: string[] = [];
  const check = (kept: typeof checkoutPaymentInitialState, names: string[]) => {
    const state = divide(kept);
    const parts = getPaymentParts(state);
    const amountOf = (method: string) =>
      parts.find(({ payment_method }) => payment_method === method)?.amount ?? 0;
    const feeDue = state.usedCredit > 0 ? state.pendingSemesterTotalValue : 0;
    const due = state.apartado.selected
      ? Math.ceil((state.subtotal * 100 * 5) / 10_000)
      : sum([state.subtotal, feeDue]);
    const balance = parts.find(({ payment_method }) => payment_method === 'balance');
    const gateway = state.paymentGateway ?? '';
    const isUnproved =
      state.orderTokenConfig && !state.orderPaymentToken && due - state.usedBalance >= 400;
    const isRight =
      sum(parts.map(({ amount }) => amount)) === due &&
      parts.every(({ amount }) => amount > 0) &&
      sum((balance?.details ?? []).map(({ amount }) => amount)) === (balance?.amount ?? 0) &&
      // Whoever pays the rest is the one that is offered.
      sum([amountOf('mercadopago'), amountOf('stripe')]) === amountOf(gateway) &&
      state.useMercadoPago === amountOf('mercadopago') > 0 &&
      state.useStripe === amountOf('stripe') > 0 &&
      state.usedCredit <= 2000 &&
      !(state.usedCredit > 0 && (isUnproved || state.apartado.selected));
    if (!isRight) wrong.push(`${names.join(', ')}: ${JSON.stringify(parts)} for ${due}`);

    if (names.length === 4) return;
    for (const [name, actions] of Object.entries(taps)) {
      check(actions.reduce(checkoutPaymentReducer, kept), [...names, name]);
    }
  };
  check(pay(total(1200.3)), []);
  expect(wrong.slice(0, 5)).toEqual([]);
});

test.each([
  [
    'the credit line’s fee is not hers as long as credit pays nothing',
    [setPendingSemesterItem(fee), setGrandTotalPayment({ grandTotal: 1500 })],
    { mercadopago: 1200 },
  ],
  [
    'the credit line bears its own fee',
    [
      setPendingSemesterItem(fee),
      setGrandTotalPayment({ grandTotal: 1500 }),
      updateUsedCredit(500),
    ],
    { mercadopago: 700, credit: 800 },
  ],
  [
    'balances that cover everything leave nothing for a gateway',
    [setGrandTotalPayment({ grandTotal: 100 }), ...balances(100)],
    { balance: 100 },
  ],
  [
    'what was chosen last makes room for what was there',
    [setGrandTotalPayment({ grandTotal: 1000 }), updateUsedCredit(400), ...balances(1000)],
    { balance: 600, credit: 400 },
  ],
  [
    'a layaway costs a deposit of 5 % in whole pesos',
    [setGrandTotalPayment({ grandTotal: 999 }), setPaymentModality('reserve')],
    { mercadopago: 50 },
  ],
  [
    'credit that was applied pays again once its code was right, asked for because she uses less balance',
    [
      setOrderTokenConfig({ enabled: true, token_required_amount: 400 }),
      setGrandTotalPayment({ grandTotal: 1000 }),
      ...balances(700),
      updateUsedCredit(300),
      setBalanceChosen(false),
      setOrderPaymentToken('token'),
    ],
    { mercadopago: 700, credit: 300 },
  ],
  [
    'balances leave its part to credit that waits for its code',
    [
      setOrderTokenConfig({ enabled: true, token_required_amount: 200 }),
      setGrandTotalPayment({ grandTotal: 1000 }),
      updateUsedCredit(300),
      ...balances(1000),
    ],
    { mercadopago: 300, balance: 700 },
  ],
  [
    'credit pays what was left to balances that are gone by now',
    [
      setGrandTotalPayment({ grandTotal: 1000 }),
      paymentTakenUp({
        ...pickPaymentWishes(checkoutPaymentInitialState),
        ...{ balanceChosen: true, creditChosen: true, creditWish: 1000 },
      }),
      getUserPaymentSuccess({ balance: 0, partialBalances: [], credit: 2300 }),
    ],
    { credit: 1000 },
  ],
  [
    'balances pay the deposit and no more',
    [setGrandTotalPayment({ grandTotal: 999 }), setPaymentModality('reserve'), ...balances(999)],
    { balance: 50 },
  ],
  [
    'the deposit stays that of the full total when balances pay a part of it',
    [setGrandTotalPayment({ grandTotal: 1000 }), setPaymentModality('reserve'), ...balances(20.1)],
    { mercadopago: 30, balance: 20 },
  ],
  [
    'a cheaper bag lowers what was to be paid with balances',
    [
      setGrandTotalPayment({ grandTotal: 500 }),
      ...balances(500),
      setGrandTotalPayment({ grandTotal: 300 }),
    ],
    { balance: 300 },
  ],
])('%s', (_, actions, expected) => expect(amountsOf(...actions)).toEqual(expected));
