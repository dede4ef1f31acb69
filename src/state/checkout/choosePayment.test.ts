/*
 * Taps through the payment step on the app's store and checks how her balances are spread over the
 * total and what the toasts tell her. The spread follows from the funds read, the total, her
 * credit and her wishes, so the tests read the funds first and then set a total by hand. The last
 * two upset the reading itself, with outdated figures in the state or a failing request.
 */
import { failNext } from '@/services/signInForTests';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import {
  getUserPaymentSuccess,
  setGrandTotalPayment,
  updateUsedCredit,
  wishForBalances,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { Status } from '@/utils/status';
import { showToast } from '@/utils/toast';
import { getPaymentInfo } from './checkoutPaymentOperations';
import {
  chooseBalance,
  chooseModality,
  choosePayOnStore,
  initializeCheckoutPaymentData,
  keepPayment,
  recheckFunds,
  tickBalances,
} from './choosePayment';
import { beginCheckoutVisit, endCheckoutVisit } from './visitWatch';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const spent = () => {
  const { balance, vales, changeNotes } = getPaymentBalanceSelector(getState()).usedBalanceValues;
  return [...balance, ...vales, ...changeNotes].map(({ id, amount }) => [id, amount]);
};

test('what she keeps for another time is kept until she chooses anew', async () => {
  await signInForTests();
  await dispatch(getPaymentInfo());
  dispatch(setGrandTotalPayment({ grandTotal: 749 }));
  await dispatch(chooseBalance(true));
  expect(spent()).toHaveLength(4);

  // All three ways of choosing anew have to empty the wishes. chooseBalance(true) opens the round
  // because the one before ended with balances unticked or the till chosen.
  for (const chooseAnew of [
    () => chooseBalance(false),
    () => choosePayOnStore(),
    () => chooseModality('reserve'),
  ]) {
    await dispatch(chooseBalance(true));
    dispatch(wishForBalances({ notes: [], balance: 0 }));
    // Added to the first wish, not put in its place: notes and plain balance stay refused, which
    // leaves the vale of 50.5 alone to pay.
    dispatch(wishForBalances({ vale: [1000103] }));
    expect(spent()).toEqual([[1000103, 50.5]]);
    dispatch(wishForBalances({ vale: [] }));
    // Her credit covers everything for a while, and the balances are offered again after that.
    dispatch(updateUsedCredit(749));
    // Credit of 400 leaves 349 of the 749 open, yet no balance pays it, since the wishes still
    // refuse all three kinds.
    dispatch(updateUsedCredit(400));
    expect(spent()).toEqual([]);

    // Balances that she doesn't want stay out when she changes the delivery, and comes back to this step.
    await dispatch(keepPayment());
    await dispatch(chooseBalance(true));
    expect(spent()).toEqual([]);

    await dispatch(chooseAnew());
    expect(getState().checkoutPayment.balanceWishes).toEqual({});
  }
});

test('what she ticks last pays first, and what was chosen for her is no wish', async () => {
  await signInForTests();
  await dispatch(getPaymentInfo());
  dispatch(setGrandTotalPayment({ grandTotal: 209 }));
  await dispatch(chooseBalance(true));
  expect(spent()).toEqual([[1000104, 209]]);

  // Ticking what already pays brings no new id and no other length, so tickBalances returns before
  // it records a wish.
  dispatch(tickBalances('notes', [1000104]));
  // A new id makes its kind pay first: the vale gives its 50.5, and the note that covered 209
  // alone gives the remaining 158.5.
  dispatch(tickBalances('vale', [1000103]));
  const withVale = [
    [1000103, 50.5],
    [1000104, 158.5],
  ];
  expect(spent()).toEqual(withVale);
  dispatch(tickBalances('notes', [1000104]));
  await dispatch(chooseModality('total'));
  expect(spent()).toEqual(withVale);

  // It costs less by now.
  dispatch(setGrandTotalPayment({ grandTotal: 60 }));
  expect(spent()).toEqual([
    [1000103, 50.5],
    [1000104, 9.5],
  ]);

  // Unticking and ticking again makes the note the newest choice, so it goes first and covers the
  // 60 by itself.
  dispatch(tickBalances('notes', []));
  dispatch(tickBalances('notes', [1000104]));
  expect(spent()).toEqual([[1000104, 60]]);
});

test('when an order is refused, what she has spent elsewhere no longer pays', async () => {
  await signInForTests();
  await dispatch(getPaymentInfo());
  await dispatch(chooseBalance(true));
  const { balance, partialBalances, ...rest } = getState().checkoutPayment;
  // A total of 2000 is high enough for 300 more in balance to change the amounts, which the 100
  // further down is not.
  const spread = () => {
    dispatch(setGrandTotalPayment({ grandTotal: 2000 }));
    dispatch(wishForBalances({ vale: [] }));
  };
  spread();
  const now = spent();
  const rechecked = dispatch(recheckFunds());
  // What she chose among stays on screen: shown anew, it would spread her balances anew.
  expect(getState().checkoutPayment.loading).toBe(Status.SUCCESS);
  await rechecked;
  expect(showToast).not.toHaveBeenCalled();

  // As it was read before she paid at a till.
  const more = partialBalances.map((entry) =>
    entry.type === 'SALDOS' ? { ...entry, balance: Number(entry.balance) + 300 } : entry,
  );
  // Only the state gets 300 too much; the next reading brings the former figures back, and
  // recheckFunds sees a difference.
  dispatch(getUserPaymentSuccess({ ...rest, balance: balance + 300, partialBalances: more }));
  spread();
  expect(spent()).not.toEqual(now);
  await dispatch(recheckFunds());
  expect(spent()).toEqual(now);
  expect(showToast).toHaveBeenCalledTimes(1);

  // What is left pays this purchase all the same, so that it was refused for something else.
  const payLess = (partials: typeof more) => {
    dispatch(getUserPaymentSuccess({ ...rest, balance: balance + 300, partialBalances: partials }));
    dispatch(setGrandTotalPayment({ grandTotal: 100 }));
    return dispatch(recheckFunds());
  };
  await payLess(more);
  expect(showToast).toHaveBeenCalledTimes(1);
  // Unless the note that was to pay is gone, and another one takes its place.
  await payLess(more.map((entry) => (entry.id === 1000104 ? { ...entry, id: 1 } : entry)));
  // recheckFunds compares ids along with amounts, so the same sum from another note counts as a
  // change.
  expect(showToast).toHaveBeenCalledTimes(2);
});

test('whose balance can’t be read when she comes back hears that it doesn’t pay yet', async () => {
  await signInForTests();
  beginCheckoutVisit('bag');
  await dispatch(chooseBalance(true));
  // The balance was chosen in this visit, so initializeCheckoutPaymentData has to read the funds,
  // and the visit must still be open for the failure to be told.
  await failNext('/v1/api-composer/customers/100001/payment-methods', { status: 503 });
  await dispatch(initializeCheckoutPaymentData());
  endCheckoutVisit();
  const text1 = expect.stringMatching(/tu saldo y crédito: por ahora no pagan/);
  expect(showToast).toHaveBeenLastCalledWith(expect.objectContaining({ text1 }));
});
