import { render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { BalanceAndCredit } from '@/components/PaymentOptions/BalanceAndCredit';
import { getUserPaymentSuccess, setApartar } from '@/state/checkoutPayment/checkoutPaymentSlice';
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

test('a layaway that offers less of her balance says what it leaves out', () => {
  stateStore.dispatch(
    getUserPaymentSuccess({
      balance: 501,
      partialBalances: [
        { id: 1, type: 'SALDOS', balance: 350.5 },
        { id: 2, type: 'VALES', balance: 150.5 },
      ],
      credit: 0,
      semesterActivation: 0,
      creditCanBuy: false,
      isCreditUnknown: false,
    }),
  );
  stateStore.dispatch(setApartar());
  render(
    <Provider store={stateStore}>
      <BalanceAndCredit />
    </Provider>,
  );
  screen.getByText('Disponible: $350.5');
  screen.getByText('Para apartar no se usan vales, notas de cambio ni crédito');
});
