import { act, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { BalanceAndCredit } from '@/components/PaymentOptions/BalanceAndCredit';
import { PAYMENT_METHOD } from '@/domain/orderCodes';
import { MyBalanceScreen } from '@/screens/Profile/MyBalance/MyBalanceScreen';
import { failNext } from '@/services/signInForTests';
import {
  getUserPaymentSuccess,
  setPaymentModality,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import { beginRecord, sentOrdersOf } from '@/state/order/sentOrder';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { selectUserCustomerId } from '@/state/user/userSelectors';

const none = { balance: 0, partialBalances: [], credit: 0, semesterActivation: 0 };

test('a balance that an unpaid order has given back can pay when she comes back to her checkout', async () => {
  await signInForTests();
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
  stateStore.dispatch(setPaymentModality('reserve'));
  render(
    <Provider store={stateStore}>
      <BalanceAndCredit />
    </Provider>,
  );
  screen.getByText('Disponible: $350.5');
  screen.getByText('Para apartar no se usan vales, notas de cambio ni crédito');
});

test('a balance that an unpaid order holds is not just missing beside her credit, or in her profile', async () => {
  await signInForTests();
  const customerId = selectUserCustomerId(stateStore.getState());
  const orders = sentOrdersOf(customerId);
  const paid = { type_id: null, status: 'approved', amount: 1205, reference: null } as const;
  const document = { payment_details: [{ payment_method: PAYMENT_METHOD.BALANCE, ...paid }] };
  const order = { ...beginRecord(), kind: 'bag', customerId, document } as const;
  const credit = { credit: 5749, creditCanBuy: true, isCreditUnknown: false };
  stateStore.dispatch(getUserPaymentSuccess({ ...none, ...credit, balance: 1205 }));
  const page = (
    <Provider store={stateStore}>
      <BalanceAndCredit />
    </Provider>
  );
  const HELD = 'Tu pedido por pagar usa tu saldo. Lo encuentras en Mis pedidos.';
  const { unmount } = render(page);
  await screen.findByText('Usar mi saldo');
  // She has ordered with it since, and goes back to this step.
  await orders.remember(order);
  act(() => void stateStore.dispatch(getUserPaymentSuccess({ ...none, ...credit })));
  await screen.findByText(HELD);
  unmount();
  const nothing = { total_balance: 0, partial_balances: [] };
  await failNext(`/v1/balance/${customerId}`, { status: 200, body: nothing });
  const profile = render(
    <Provider store={stateStore}>
      <MyBalanceScreen />
    </Provider>,
  );
  await screen.findByText(HELD);
  profile.unmount();

  await orders.update(order, { stage: 'awaited' });
  render(page);
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  screen.getByText('Usar mi crédito');
  expect(screen.queryByText(HELD)).toBeNull();
});
