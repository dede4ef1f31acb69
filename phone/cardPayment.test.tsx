import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { call } from '@sandbox/testCalls';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { type ComponentType, Fragment, type PropsWithChildren } from 'react';
import { Linking, Platform, View } from 'react-native';
import { Provider } from 'react-redux';
import { CardPayment } from '@/components/PaymentOptions/CardPayment';
import { remoteConfigs } from '@/config/remoteConfig';
import { payAtOxxo, payByCard } from '@/platform/cardPaymentSheet';
import { CardPaymentProvider } from '@/platform/cardPayments';
import { SafeWindow } from '@/platform/safeArea';
import { checkOutForTests } from '@/state/purchase/checkOutForTests';
import { createOrder } from '@/state/purchase/orderCreationOperations';
import { logout } from '@/state/session/sessionEnd';
import { stateStore } from '@/state/store';
import { StripeStatus } from '@/state/stripe/stripeInitialState';
import { signInForTests } from '@/state/user/signInForTests';
import { deleteData, getData, STORAGE_IDENTIFIERS } from '@/utils/storage';
import {
  confirmPayment,
  handleURLCallback,
  initPaymentSheet,
  presentPaymentSheet,
  resetPaymentSheetCustomer,
} from './__mocks__/@stripe/stripe-react-native';
import { press, see } from './app';

// Our own sheet takes its time to go, step by step.
jest.mock('@/platform/calmMotion', () => ({ isMotionReduced: () => false }));
const { default: driver } = jest.requireActual<{
  default: { shouldUseNativeDriver: () => boolean };
}>('react-native/src/private/animated/NativeAnimatedHelper');
jest.spyOn(driver, 'shouldUseNativeDriver').mockReturnValue(false);

const Stack = createNativeStackNavigator();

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

test('who signs out leaves nothing of hers in the card sheet', async () => {
  await signInForTests();
  resetPaymentSheetCustomer.mockClear();
  await stateStore.dispatch(logout());
  expect(resetPaymentSheetCustomer).toHaveBeenCalledTimes(1);
});

const onIPhone = Platform.OS === 'ios' ? test : test.skip;

const { SENT_ORDER, LEFT_ORDERS } = STORAGE_IDENTIFIERS;

/** She is about to pay by card in the checkout. */
const openChooser = async (Pages: ComponentType<PropsWithChildren> = Fragment) => {
  await call('POST /sandbox/reset');
  await Promise.all([deleteData(SENT_ORDER), deleteData(LEFT_ORDERS)]);
  await signInForTests();
  const gateways = remoteConfigs.paymentGatewayConfig();
  jest
    .spyOn(remoteConfigs, 'paymentGatewayConfig')
    .mockReturnValue({ ...gateways, default_payment_gateway: 'stripe' });
  await checkOutForTests();
  const { unmount } = render(
    <Provider store={stateStore}>
      <SafeWindow>
        <Pages>
          <CardPayment />
        </Pages>
      </SafeWindow>
    </Provider>,
  );
  const order = stateStore.dispatch(createOrder());
  await see('Tarjeta');
  const [panel] = screen.UNSAFE_root.findAll(({ props }) => props.onMoveShouldSetResponder);
  act(() => void panel?.props.onLayout({ nativeEvent: { layout: { height: 400 } } }));
  return { order, leave: unmount };
};

test('who chose cash has a voucher to pay, and no card that a bank looks into', async () => {
  await openChooser();
  await press('Pago en efectivo');
  await press('Pagar en OXXO');
  const readOrder = () => stateStore.getState().order;
  await waitFor(() => expect(readOrder().creationStatus).toBe('success'));
  expect(readOrder().orderCreated.paymentStatus).toBeUndefined();
});

test('the chooser of one payment goes when a message opens another page over it', async () => {
  const place = createNavigationContainerRef();
  const { order } = await openChooser(({ children }) => (
    <NavigationContainer ref={place}>
      <Stack.Navigator>
        <Stack.Screen name="MyOrderDetails">{() => children}</Stack.Screen>
        <Stack.Screen name="CartList" component={() => null} />
      </Stack.Navigator>
    </NavigationContainer>
  ));
  act(() => place.dispatch(StackActions.push('CartList')));
  expect(stateStore.getState().stripe.flowStatus).not.toBe(StripeStatus.OPEN);
  await act(() => order);
  expect(stateStore.getState().order.loading).toBe('failed');
});

onIPhone('the card sheet waits until ours is gone, or it would go with it', async () => {
  const { order } = await openChooser();
  const windows = new Promise<number>((tell) =>
    presentPaymentSheet.mockImplementationOnce(async () => {
      tell(screen.queryAllByText('Pagar con tarjeta').length);
      return {};
    }),
  );
  await press('Pagar con tarjeta');
  expect(await windows).toBe(0);
  await act(() => order);
});

onIPhone('nor does it open for who has left meanwhile', async () => {
  const { order, leave } = await openChooser();
  presentPaymentSheet.mockClear();
  await press('Pagar con tarjeta');
  // The sheet is only waiting for its turn now.
  await waitFor(async () => expect(await getData(SENT_ORDER)).toContain('"isInDoubt":true'));
  leave();
  await act(() => order);
  await new Promise((resolve) => setTimeout(resolve, 1000));
  expect(presentPaymentSheet).not.toHaveBeenCalled();
});
