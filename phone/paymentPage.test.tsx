import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { OrderType } from '@/domain/orderCodes';
import type { RootRoutes } from '@/routes/routeParams';
import { MercadoPagoFlowScreen } from '@/screens/MercadoPagoFlow/MercadoPagoFlowScreen';
import { failNext } from '@/services/signInForTests';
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

test('a payment page that the system has ended opens anew, unless she has paid meanwhile', async () => {
  await signInForTests();
  await checkOutForTests();
  const order = dispatch(createOrder(OrderType.ECOMMERCE));
  await waitFor(() => expect(getState().mercadopago.initPoint).toBeTruthy(), { timeout: 20_000 });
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
  fireEvent(page(), 'load', { nativeEvent: { url: initPoint } });
  killPage();
  answers.push('No he pagado');
  await press('Intentar de nuevo');
  await waitFor(page);

  await act(() => payOnPageForTests('card'));
  killPage();
  // Nobody knows whether she has paid.
  await failNext('/v1/api-composer/customers/*', { drop: true });
  answers.push('Sí, ya pagué');
  await press('Intentar de nuevo');
  await act(() => order);
  expect(answers).toEqual([]);
  expect(screen.queryByLabelText('Mercado Pago')).toBeNull();
  await waitFor(() => expect(getState().order.orderCreated.paymentStatus).toBe('approved'));
  // What the confirmation logs is still on its way.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
});

const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid('the back key leaves what lies over a payment page, and never that itself', async () => {
  const navigation = createNavigationContainerRef<RootRoutes>();
  const initPoint = 'https://pago.example/';
  render(
    <Provider store={stateStore}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="BottomTabNavigator" component={() => null} />
          <Stack.Screen name="MercadoPagoFlow" component={MercadoPagoFlowScreen} />
          <Stack.Screen name="BarcodeScaner" component={() => null} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  act(() => navigation.navigate('MercadoPagoFlow', { preferenceId: '1', initPoint }));
  act(() => navigation.navigate('BarcodeScaner'));
  for (const _ of [1, 2]) {
    await goBack();
    expect(navigation.getCurrentRoute()?.name).toBe('MercadoPagoFlow');
  }
});
