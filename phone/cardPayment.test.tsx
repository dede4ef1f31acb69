import { act, render, screen } from '@testing-library/react-native';
import { Linking, Platform, View } from 'react-native';
import { Provider } from 'react-redux';
import { CardPayment } from '@/components/PaymentOptions/CardPayment';
import { remoteConfigs } from '@/config/remoteConfig';
import { payAtOxxo, payByCard } from '@/platform/cardPaymentSheet';
import { CardPaymentProvider } from '@/platform/cardPayments';
import { SafeWindow } from '@/platform/safeArea';
import { checkOutForTests } from '@/state/purchase/checkOutForTests';
import { createOrder } from '@/state/purchase/orderCreationOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import {
  confirmPayment,
  handleURLCallback,
  initPaymentSheet,
  presentPaymentSheet,
} from './__mocks__/@stripe/stripe-react-native';
import { press, see } from './app';

// Our own sheet takes its time to go, step by step.
jest.mock('@/platform/calmMotion', () => ({ isMotionReduced: () => false }));
const { default: driver } = jest.requireActual<{
  default: { shouldUseNativeDriver: () => boolean };
}>('react-native/src/private/animated/NativeAnimatedHelper');
jest.spyOn(driver, 'shouldUseNativeDriver').mockReturnValue(false);

const payment = {
  clientSecret: 'pi_1_secret_2',
  payer: { name: 'Guadalupe Torres', email: 'socia@corvessa.example' },
};
const error = { code: 'Failed', message: 'Tu tarjeta fue rechazada' };

test.each([
  { way: 'card', pay: payByCard, lastStep: presentPaymentSheet },
  { way: 'cash', pay: payAtOxxo, lastStep: confirmPayment },
])('a payment by $way succeeds only when every step does', async ({ pay, lastStep }) => {
  expect(await pay(payment)).toBeUndefined();
  lastStep.mockResolvedValueOnce({ error });
  expect(await pay(payment)).toEqual(error);

  lastStep.mockClear();
  initPaymentSheet.mockResolvedValueOnce({ error });
  expect(await pay(payment)).toEqual(error);
  expect(lastStep).not.toHaveBeenCalled();
});

test('the bank’s page leads back to the card sheet', async () => {
  await payByCard(payment);
  const [[{ returnURL = '' } = {}] = []]: { returnURL?: string }[][] = initPaymentSheet.mock.calls;
  const listen = jest.spyOn(Linking, 'addEventListener');
  render(
    <CardPaymentProvider publishableKey="pk_1" urlScheme="quillaria" merchantIdentifier="merchant">
      <View />
    </CardPaymentProvider>,
  );
  for (const [, follow] of listen.mock.calls) follow({ url: returnURL });
  expect(returnURL).toMatch(/^quillaria:/);
  expect(handleURLCallback).toHaveBeenCalledWith(returnURL);
});

const onIPhone = Platform.OS === 'ios' ? test : test.skip;

onIPhone('the card sheet waits until ours is gone, or it would go with it', async () => {
  await signInForTests();
  const gateways = remoteConfigs.paymentGatewayConfig();
  jest
    .spyOn(remoteConfigs, 'paymentGatewayConfig')
    .mockReturnValue({ ...gateways, default_payment_gateway: 'stripe' });
  await checkOutForTests();
  render(
    <Provider store={stateStore}>
      <SafeWindow>
        <CardPayment />
      </SafeWindow>
    </Provider>,
  );
  const order = stateStore.dispatch(createOrder());
  const windows = new Promise<number>((tell) =>
    presentPaymentSheet.mockImplementationOnce(async () => {
      tell(screen.queryAllByText('Pagar con tarjeta').length);
      return {};
    }),
  );
  await see('Tarjeta');
  const [panel] = screen.UNSAFE_root.findAll(({ props }) => props.onMoveShouldSetResponder);
  act(() => panel?.props.onLayout({ nativeEvent: { layout: { height: 400 } } }));
  await press('Pagar con tarjeta');
  expect(await windows).toBe(0);
  await act(() => order);
});
