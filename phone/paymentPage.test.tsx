import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { OrderType } from '@/domain/orderCodes';
import { useMercadoPagoCheckout } from '@/navigation/mercadoPagoCheckout';
import { oneOfEach } from '@/navigation/oneOfEach';
import { holdContainer, navigationRef } from '@/routes/navigationRef';
import { openScanner } from '@/routes/places';
import type { RootRoutes } from '@/routes/routeParams';
import { MercadoPagoFlowScreen } from '@/screens/MercadoPagoFlow/MercadoPagoFlowScreen';
import { MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import {
  finishMercadoPagoFlow,
  openMercadoPagoFlow,
  resetMercadoPagoFlow,
} from '@/state/mercadopago/mercadopagoSlice';
import { orderResetState } from '@/state/order/orderSlice';
import { sentOrdersOf } from '@/state/order/sentOrder';
import { closePageOf } from '@/state/payment/inside/providerPages';
import { checkOutForTests, payOnPageForTests } from '@/state/purchase/checkOutForTests';
import { createOrder } from '@/state/purchase/orderCreationOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { answers } from '@/utils/answersForTests';
import { browser } from './__mocks__/expo-web-browser';
import { goBack, press, see } from './app';

jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'));

const Stack = createNativeStackNavigator<RootRoutes>();
const { dispatch, getState } = stateStore;
const payment = { preferenceId: '1', initPoint: 'https://pago.example/', orderId: 1 };
const flow = () => getState().mercadopago;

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

const openPage = async () => {
  const shop = openShop();
  act(() => void dispatch(openMercadoPagoFlow(payment)));
  await waitFor(() => expect(browser.url).toBe(payment.initPoint));
  return shop;
};

afterEach(() => {
  dispatch(resetMercadoPagoFlow());
  dispatch(orderResetState());
});

test('who closed the page by mistake pays on it, and the order is confirmed once the shop has heard', async () => {
  await signInForTests();
  await checkOutForTests();
  openShop();
  const order = dispatch(createOrder(OrderType.ECOMMERCE));
  await waitFor(() => expect(browser.url).toBeTruthy());
  await act(async () => browser.close());
  answers.push('No he pagado');
  await press('Seguir pagando');
  await waitFor(() => expect(browser.url).toBeTruthy());
  await act(() => payOnPageForTests('card'));
  const paidAt = Date.now();
  await act(async () => browser.close());
  await act(() => order);
  // Later, the wait would have ended by itself.
  expect(Date.now() - paidAt).toBeLessThan(14_000);
  expect(answers).toEqual([]);
  expect(getState().order.orderCreated.paymentStatus).toBe('approved');
  expect(screen.queryByText('Salir del pago')).toBeNull();
  // What the confirmation logs is still on its way.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  // No other page is to open its confirmation once more.
  const orders = sentOrdersOf('100001');
  for (const sent of await orders.read()) await orders.forget(sent);
});

test('a page that never opened is unpaid when she leaves', async () => {
  jest.mocked(openBrowserAsync).mockRejectedValueOnce(new Error('No browser'));
  openShop();
  act(() => void dispatch(openMercadoPagoFlow(payment)));
  await see('No pudimos abrir la página de pago');
  await press('Salir del pago');
  expect(flow()).toMatchObject({
    flowStatus: MPStatus.FINISHED,
    paymentResult: { status: 'null' },
  });
});

test.each([
  ['says nothing', ''],
  ['is of another payment', 'status=approved&preference_id=2&external_reference=1'],
  ['is of another order', 'status=approved&external_reference=2'],
])('who comes back by a link that %s may have paid, or not', async (_, query) => {
  await openPage();
  await act(async () => browser.follow(`quillaria://app/pago?${query}`));
  await see('Estamos confirmando tu pago');
  expect(flow().flowStatus).toBe(MPStatus.OPEN);
  await press('Salir del pago');
  expect(flow()).toMatchObject({ flowStatus: MPStatus.FINISHED, paymentResult: {} });
});

test.each(['approved', 'rejected'])(
  'a card that is %s is told at once, if the provider leads back with it',
  async (status) => {
    const { openScreen } = await openPage();
    const link = `quillaria://app/pago?status=${status}&preference_id=1&external_reference=A-7`;
    await act(async () => browser.follow(link));
    await waitFor(() => expect(openScreen()).toBe('BottomTabNavigator'));
    expect(flow().paymentResult).toEqual({ status });
  },
);

test('news of her order closes the page once she has left it: she may be reading her voucher', async () => {
  await openPage();
  void dispatch(closePageOf(payment.orderId));
  await act(() => new Promise((resolve) => setTimeout(resolve, 1200)));
  expect([browser.url, flow().flowStatus]).toEqual([payment.initPoint, MPStatus.OPEN]);
  await act(async () => browser.close());
  await waitFor(() => expect(flow().flowStatus).toBe(MPStatus.FINISHED));
});

test('without news the wait ends after a while', async () => {
  await openPage();
  jest.useFakeTimers();
  await act(async () => browser.close());
  await act(() => jest.advanceTimersByTimeAsync(14_000));
  expect(flow().flowStatus).toBe(MPStatus.OPEN);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  jest.useRealTimers();
  expect(flow()).toMatchObject({ flowStatus: MPStatus.FINISHED, paymentResult: {} });
});

test('a payment that ends below another screen leaves that one open, and goes with it', async () => {
  const { openScreen } = await openPage();
  await act(async () => browser.close());
  act(openScanner);
  act(() => void dispatch(finishMercadoPagoFlow({ status: 'approved' })));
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

test('a payment ends with the app’s window, and so does the browser’s over it', async () => {
  const { unmount } = await openPage();
  unmount();
  expect(flow()).toMatchObject({ flowStatus: MPStatus.FINISHED, paymentResult: {} });
  if (Platform.OS === 'ios') await waitFor(() => expect(browser.url).toBeUndefined());
});

const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid('the back key leaves what lies over a payment, and never that itself', async () => {
  const { openScreen } = await openPage();
  await act(async () => browser.close());
  act(openScanner);
  for (const _ of [1, 2]) {
    await goBack();
    expect(openScreen()).toBe('MercadoPagoFlow');
  }
});

const onIphones = Platform.OS === 'ios' ? test : test.skip;

onIphones('a link to a product leaves the payment’s page open', async () => {
  await openPage();
  await act(async () => browser.follow('quillaria://app/productos/412306'));
  expect(browser.url).toBe(payment.initPoint);
});
