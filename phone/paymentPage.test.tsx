import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { OrderType } from '@/domain/orderCodes';
import { useMercadoPagoCheckout } from '@/navigation/mercadoPagoCheckout';
import { oneOfEach } from '@/navigation/oneOfEach';
import { holdContainer, navigationRef } from '@/routes/navigationRef';
import { openFlow, openScanner } from '@/routes/places';
import type { RootRoutes } from '@/routes/routeParams';
import { MercadoPagoFlowScreen } from '@/screens/MercadoPagoFlow/MercadoPagoFlowScreen';
import { failNext } from '@/services/signInForTests';
import { MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import {
  finishMercadoPagoFlow,
  openMercadoPagoFlow,
  resetMercadoPagoFlow,
} from '@/state/mercadopago/mercadopagoSlice';
import { orderResetState } from '@/state/order/orderSlice';
import { sentOrdersOf } from '@/state/order/sentOrder';
import { checkOutForTests, payOnPageForTests } from '@/state/purchase/checkOutForTests';
import { createOrder } from '@/state/purchase/orderCreationOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { answers } from '@/utils/answersForTests';
import { goBack, press } from './app';

jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'));

const Stack = createNativeStackNavigator<RootRoutes>();
const { dispatch, getState } = stateStore;
const page = () => screen.getByLabelText('Mercado Pago');

const killPage = () =>
  fireEvent(page(), Platform.OS === 'ios' ? 'contentProcessDidTerminate' : 'renderProcessGone');

/** Android says first that it has loaded. */
const failPage = (url: string | null) =>
  act(() => {
    if (Platform.OS === 'android') fireEvent(page(), 'load', { nativeEvent: { url } });
    fireEvent(page(), 'error', { nativeEvent: { url } });
  });

test('a payment page that the system has ended opens anew, unless she has paid meanwhile', async () => {
  await signInForTests();
  await checkOutForTests();
  const order = dispatch(createOrder(OrderType.ECOMMERCE));
  await waitFor(() => expect(getState().mercadopago.initPoint).toBeTruthy());
  const { preferenceId, initPoint, orderId } = getState().mercadopago;
  const params = { preferenceId, initPoint, orderId };
  render(
    <Provider store={stateStore}>
      <NavigationContainer
        initialState={{
          routes: [{ name: 'BottomTabNavigator' }, { name: 'MercadoPagoFlow', params }],
        }}
      >
        <Stack.Navigator>
          <Stack.Screen name="BottomTabNavigator" component={() => null} />
          <Stack.Screen name="MercadoPagoFlow" component={MercadoPagoFlowScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // It never opened, so she isn't asked whether she has paid.
  failPage(initPoint);
  await press('Intentar de nuevo');
  await waitFor(page);

  fireEvent(page(), 'load', { nativeEvent: { url: initPoint } });
  killPage();
  answers.push('No he pagado');
  await press('Intentar de nuevo');
  await waitFor(page);

  await act(() => payOnPageForTests('card'));
  killPage();
  // Nobody knows whether she has paid.
  await failNext('/v1/api-composer/customers/*', { drop: true, times: 2 });
  answers.push('Sí, ya pagué');
  await press('Intentar de nuevo');
  await act(() => order);
  expect(answers).toEqual([]);
  expect(screen.queryByLabelText('Mercado Pago')).toBeNull();
  await waitFor(() => expect(getState().order.orderCreated.paymentStatus).toBe('approved'));
  // What the confirmation logs is still on its way.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  // No other page is to open its confirmation once more.
  const orders = sentOrdersOf('100001');
  for (const sent of await orders.read()) await orders.forget(sent);
});

const payment = { preferenceId: '1', initPoint: 'https://pago.example/' };

const Payments = () => {
  useMercadoPagoCheckout();
  return null;
};

const openShop = () => {
  const { unmount } = render(
    <Provider store={stateStore}>
      <Payments />
      <NavigationContainer ref={holdContainer}>
        <Stack.Navigator UNSTABLE_router={oneOfEach}>
          <Stack.Screen name="BottomTabNavigator" component={() => null} />
          <Stack.Screen name="MercadoPagoFlow" component={MercadoPagoFlowScreen} />
          <Stack.Screen name="BarcodeScaner" component={() => null} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return { unmount, openScreen: () => navigationRef.current?.getCurrentRoute()?.name };
};

/** A payment page over the shop, and the scanner over that. */
const openCoveredPage = () => {
  const shop = openShop();
  act(() => void dispatch(openMercadoPagoFlow(payment)));
  act(openScanner);
  return shop;
};

/** The provider leads back from the lowest page. */
const bringBack = async () => {
  const address = 'https://www.corvessa.example/payment-result?status=approved';
  const [web] = screen.UNSAFE_root.findAll(({ props }) => props.onAddressChange);
  await act(async () => web?.props.onAddressChange(address));
};

afterEach(() => {
  dispatch(resetMercadoPagoFlow());
  dispatch(orderResetState());
});

test.each([
  ['never opened is unpaid', false, { status: 'null' }],
  ['was open may be paid', true, {}],
])('a payment page that %s when she leaves it', async (_, isShown, paymentResult) => {
  openShop();
  act(() => void dispatch(openMercadoPagoFlow(payment)));
  if (isShown) fireEvent(page(), 'load', { nativeEvent: { url: payment.initPoint } });
  else failPage(payment.initPoint);
  answers.push('Salir');
  await press('Salir del pago');
  expect(getState().mercadopago).toMatchObject({ flowStatus: MPStatus.FINISHED });
  expect(getState().mercadopago.paymentResult).toEqual(paymentResult);
});

test('a payment that ends below another screen leaves that one open, and goes with it', async () => {
  const { openScreen } = openCoveredPage();
  await bringBack();
  expect(getState().mercadopago.paymentResult).toEqual({ status: 'approved' });
  expect(openScreen()).toBe('BarcodeScaner');

  // She pays something else there.
  act(() => void dispatch(resetMercadoPagoFlow()));
  act(() => void dispatch(openMercadoPagoFlow(payment)));
  expect(openScreen()).toBe('MercadoPagoFlow');
  act(() => void dispatch(finishMercadoPagoFlow({})));
  expect(openScreen()).toBe('BarcodeScaner');
  act(() => navigationRef.current?.goBack());
  expect(openScreen()).toBe('BottomTabNavigator');
});

test('a page that was loaded anew says nothing to whoever waits for another payment', async () => {
  const { openScreen } = openShop();
  act(() => openFlow('MercadoPagoFlow', payment));
  await waitFor(page);
  act(() => void dispatch(openMercadoPagoFlow(payment)));
  await bringBack();
  expect(getState().mercadopago.flowStatus).toBe(MPStatus.OPEN);
  act(() => void dispatch(finishMercadoPagoFlow({})));
  await waitFor(() => expect(openScreen()).toBe('BottomTabNavigator'));
});

test('a payment page ends with the window that it was in', () => {
  const { unmount } = openCoveredPage();
  unmount();
  expect(getState().mercadopago).toMatchObject({
    flowStatus: MPStatus.FINISHED,
    paymentResult: {},
  });
});

const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid('the back key leaves what lies over a payment page, and never that itself', async () => {
  const { openScreen } = openCoveredPage();
  for (const _ of [1, 2]) {
    await goBack();
    expect(openScreen()).toBe('MercadoPagoFlow');
  }
});
