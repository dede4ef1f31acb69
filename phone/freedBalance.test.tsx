import { render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { BalanceAndCredit } from '@/components/PaymentOptions/BalanceAndCredit';
import { getUserPaymentSuccess } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

test('a balance that an unpaid order has given back can pay when she comes back to her checkout', async () => {
  await signInForTests();
  const none = { balance: 0, partialBalances: [], credit: 0, semesterActivation: 0 };
  stateStore.dispatch(
    getUserPaymentSuccess({ ...none, creditCanBuy: false, isCreditUnknown: false }),
  );
  const listen = jest.spyOn(AppState, 'addEventListener');
  render(
    <Provider store={stateStore}>
      <BalanceAndCredit />
    </Provider>,
  );
  screen.getByText('No tienes saldo o crédito disponible');

  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 2 * 3_600_000);
  for (const state of ['background', 'active'] as const) {
    for (const [, change] of listen.mock.calls) change(state);
  }
  await waitFor(() => screen.getByText('Usar mi saldo'));
});
