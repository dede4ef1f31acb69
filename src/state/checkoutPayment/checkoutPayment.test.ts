import type { UnknownAction } from '@reduxjs/toolkit';
import type { OrderItem } from '@/domain/orderDocument';
import { getPaymentParts } from '@/domain/payment';
import { checkoutPaymentInitialState } from './checkoutPaymentInitialState';
import {
  checkoutPaymentReducer,
  resetApartar,
  setApartar,
  setGrandTotalPayment,
  setPaymentGateway,
  setPayOnStore,
  setPayWithMercadoPago,
  setPendingSemesterItem,
  updatePaymentValues,
  updateUsedBalance,
  updateUsedBalanceValues,
  updateUsedCredit,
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

const balances = (amount: number) =>
  updateUsedBalanceValues({
    balance: [{ id: 1, type: 'S', amount: amount - 0.1 }],
    vales: [{ id: 2, type: 'V', amount: 0.1 }],
  });

const pay = (...actions: UnknownAction[]) =>
  actions.reduce(checkoutPaymentReducer, checkoutPaymentInitialState);

const amountsOf = (...actions: UnknownAction[]) =>
  Object.fromEntries(
    getPaymentParts(pay(...actions)).map(({ payment_method, amount }) => [payment_method, amount]),
  );

const cents = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount * 100, 0);

test('whatever is tapped in whatever order, the payments add up to the order', () => {
  const total = (grandTotal: number) => setGrandTotalPayment({ grandTotal });
  const taps: Record<string, UnknownAction[]> = {
    'tick credit': [setPendingSemesterItem(fee), total(1500.3)],
    'untick credit': [updateUsedCredit(0), setPendingSemesterItem(null), total(1200.3)],
    'some credit': [updateUsedCredit(500)],
    'too much credit': [updateUsedCredit(5000)],
    'some balance': [balances(700.2)],
    'too much balance': [balances(5000)],
    'no balance': [updateUsedBalance(0)],
    'lay away': [setApartar()],
    'pay all now': [resetApartar()],
    'pay in the store': [updatePaymentValues({ resetBalance: true }), setPayOnStore(true)],
    'pay by card': [setPayWithMercadoPago(), setPayOnStore(false)],
    'other gateway': [setPaymentGateway('stripe')],
    'dearer delivery': [total(1999.99)],
  };

  const wrong: string[] = [];
  const check = (state: typeof checkoutPaymentInitialState, names: string[], grand: number) => {
    const parts = getPaymentParts(state);
    const isDeposit = state.apartado.selected && !state.usePayOnStore;
    const due = isDeposit ? state.apartado.amount : grand;
    const balance = parts.find(({ payment_method }) => payment_method === 'balance');
    const details = balance?.details?.map(({ amount }) => amount) ?? [];
    const isRight =
      Math.round(cents(parts.map(({ amount }) => amount))) === Math.round(due * 100) &&
      parts.every(({ amount }) => amount > 0) &&
      Math.round(cents(details)) === Math.round((balance?.amount ?? 0) * 100) &&
      state.total >= 0;
    if (!isRight) wrong.push(`${names.join(', ')}: ${JSON.stringify(parts)} for ${due}`);

    if (names.length === 4) return;
    for (const [name, actions] of Object.entries(taps)) {
      const next = actions.reduce(checkoutPaymentReducer, state);
      check(next, [...names, name], next.subtotal + next.pendingSemesterTotalValue);
    }
  };
  check(pay(total(1200.3)), [], 1200.3);
  expect(wrong).toEqual([]);
});

test.each([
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
    [setGrandTotalPayment({ grandTotal: 100 }), balances(100)],
    { balance: 100 },
  ],
  [
    'what was chosen last makes room for what was there',
    [setGrandTotalPayment({ grandTotal: 1000 }), updateUsedCredit(400), balances(1000)],
    { balance: 600, credit: 400 },
  ],
  [
    'a layaway costs a deposit of 5 % in whole pesos',
    [setGrandTotalPayment({ grandTotal: 999 }), setApartar()],
    { mercadopago: 50 },
  ],
  [
    'balances pay the deposit and no more',
    [setGrandTotalPayment({ grandTotal: 999 }), setApartar(), balances(50), setApartar()],
    { balance: 50 },
  ],
  [
    'a cheaper bag lowers what was to be paid with balances',
    [
      setGrandTotalPayment({ grandTotal: 500 }),
      balances(500),
      setGrandTotalPayment({ grandTotal: 300 }),
    ],
    { balance: 300 },
  ],
])('%s', (_, actions, expected) => expect(amountsOf(...actions)).toEqual(expected));
