import { call } from '@sandbox/testCalls';
import { refreshRemoteConfig } from '@/config/remoteConfig';
import { NO_CONNECTION_MESSAGE } from '@/services/connection';
import { failNext } from '@/services/signInForTests';
import {
  getPaymentBalanceSelector,
  getUserBalanceInfoSelector,
  getUserBalanceSelector,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { setGrandTotalPayment } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { getPaymentInfo, initializePaymentGateway } from './checkoutPaymentOperations';

const mockToast = jest.fn();
jest.mock('@/utils/toast', () => ({
  UNEXPLAINED_FAILURE: 'Hubo un error',
  showToastError: (text: string) => mockToast(text),
}));

const { dispatch, getState } = stateStore;

test('balances and credit are loaded, and kept when they can’t be loaded again', async () => {
  await signInForTests();
  await dispatch(getPaymentInfo());
  const loaded = { balance: 720.9, credit: expect.any(Number), semesterActivation: 99 };
  expect(getUserBalanceSelector(getState())).toEqual({ ...loaded, loading: 'success' });
  const { balances, vales, changeNotes } = getUserBalanceInfoSelector(getState());
  expect([balances, vales, changeNotes].map(({ length }) => length)).toEqual([1, 2, 1]);

  await failNext('/v1/api-composer/customers/*', { drop: true, times: 2 });
  await dispatch(getPaymentInfo());
  expect(getUserBalanceSelector(getState())).toEqual({ ...loaded, loading: 'failed' });
  expect(mockToast.mock.calls).toEqual([[NO_CONNECTION_MESSAGE]]);

  await signInForTests('cliente@corvessa.example', 'cliente123');
  await dispatch(getPaymentInfo());
  expect(getState().checkoutPayment).toMatchObject({
    balance: 100,
    credit: 0,
    creditCanBuy: false,
  });
});

test('credit isn’t offered before it is known when it needs a code, but her balance is', async () => {
  await signInForTests();
  await failNext('/v1/orders/token/config');
  await dispatch(getPaymentInfo());
  expect(getUserBalanceSelector(getState())).toMatchObject({
    credit: 0,
    balance: 720.9,
    loading: 'success',
  });
  await dispatch(getPaymentInfo());
  expect(getState().checkoutPayment).toMatchObject({
    orderTokenConfig: { enabled: true },
    isCreditUnknown: false,
  });
});

test('the amount decides on the gateway', async () => {
  const payment_gateway_config = JSON.stringify({
    default_payment_gateway: 'mercadopago',
    range_strategy_payment_gateway: 'stripe',
    apply_ranges_strategy: true,
    ranges: [{ min: 0, max: 1000 }],
  });
  await call('PUT /sandbox/remote-config', { body: { payment_gateway_config } });
  await refreshRemoteConfig();
  dispatch(setGrandTotalPayment({ grandTotal: 500 }));
  const gatewayFor = (amount: number) => {
    dispatch(initializePaymentGateway(amount));
    const { paymentGateway, useMercadoPago, useStripe } = getPaymentBalanceSelector(getState());
    expect([useMercadoPago, useStripe]).toEqual([
      paymentGateway === 'mercadopago',
      paymentGateway === 'stripe',
    ]);
    return paymentGateway;
  };
  expect([0, 0.01, 1000, 1000.01].map(gatewayFor)).toEqual([
    'mercadopago',
    'stripe',
    'stripe',
    'mercadopago',
  ]);
});
