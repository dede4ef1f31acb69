import { NavigationContainer } from '@react-navigation/native';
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
import { press, see } from './app';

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
  await press('Intentar de nuevo');
  await waitFor(page);

  await act(() => payOnPageForTests('card'));
  killPage();
  // Nobody knows whether she has paid.
  await failNext('/v1/api-composer/customers/*', { drop: true });
  await press('Intentar de nuevo');
  await see('Intentar de nuevo');
  await press('Intentar de nuevo');
  await act(() => order);
  expect(screen.queryByLabelText('Mercado Pago')).toBeNull();
  expect(getState().order.orderCreated.paymentStatus).toBe('approved');
});
