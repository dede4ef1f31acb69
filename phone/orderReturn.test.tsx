import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { call } from '@sandbox/testCalls';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { CheckoutRoutes, ProfileRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { CartScreen } from '@/screens/Cart/CartScreen';
import { CheckoutFlowScreen } from '@/screens/Checkout/CheckoutFlowScreen';
import { OrderConfirmationScreen } from '@/screens/Checkout/Confirmation/OrderConfirmationScreen';
import { MyOrderDetailsScreen } from '@/screens/Profile/MyOrderDetails/MyOrderDetailsScreen';
import { getMyHistoricOrders } from '@/services/orderHistoryService';
import { failNext } from '@/services/signInForTests';
import { addItemToCart } from '@/state/cart/cartOperations';
import { loginSuccess } from '@/state/login/loginSlice';
import { setPaymentStatus } from '@/state/order/orderSlice';
import { checkOutForTests, orderForTests } from '@/state/purchase/checkOutForTests';
import { leaveCheckout } from '@/state/purchase/checkoutVisit';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { toastBoard } from '@/utils/toastBoard';
import { showPage } from './showPage';

const Stack = createNativeStackNavigator<
  Pick<ProfileRoutes, 'MyOrderDetails'> &
    Pick<CheckoutRoutes, 'CartList' | 'CheckoutFlow' | 'OrderConfirmation'>
>();
const listen = jest.spyOn(AppState, 'addEventListener');
const comeBack = () =>
  act(() => {
    for (const state of ['background', 'active'] as const) {
      for (const [, tell] of listen.mock.calls) tell(state);
    }
  });
const showNewestOrder = async () => {
  const [orderItem] = (await getMyHistoricOrders('100001', 1, 'delivery')).orders;
  if (!orderItem) throw new Error('She has no order');
  const orderNumber = orderItem.magento_order_id;
  showPage(
    <Stack.Screen
      name={Routes.MyOrderDetails}
      component={MyOrderDetailsScreen}
      initialParams={{ orderNumber, orderItem, tabIndex: 0 }}
    />,
  );
};
const readStatus = () => stateStore.getState().myOrdersData.myOrderDetails.status;

test('who comes back from the card sheet isn’t told of a failure when only her order can’t be read anew', async () => {
  await signInForTests();
  await showNewestOrder();
  await screen.findByText('Por pagar');

  await failNext('/v1/api-composer/customers/*', { status: 503 });
  comeBack();
  expect(readStatus()).toBe('loading');
  await waitFor(() => expect(readStatus()).toBe('success'));
  expect(toastBoard.read('error')).toBeUndefined();
  screen.getByText('Por pagar');
});

test('who paid just before the connection was lost reads that her order stands when she comes back', async () => {
  await signInForTests();
  await checkOutForTests();
  await orderForTests('card');
  const offline = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Offline'));
  showPage(<Stack.Screen name={Routes.OrderConfirmation} component={OrderConfirmationScreen} />);
  await screen.findByText('No pudimos consultar tu pedido');
  offline.mockRestore();
  comeBack();
  await screen.findByText('Tu pedido ha sido confirmado con éxito');
});

test('who buys while her clients wait for goods is told to note there what is theirs, once it is paid', async () => {
  await signInForTests();
  await checkOutForTests();
  await orderForTests('card');
  showPage(<Stack.Screen name={Routes.OrderConfirmation} component={OrderConfirmationScreen} />);
  await screen.findByText(/^Marca lo que es para tus clientes como comprado/);
  act(() => void stateStore.dispatch(setPaymentStatus('pending')));
  await screen.findByText(/^Cuando pagues, marca lo que es para tus clientes/);
});

test('who goes on to pay a bag that another phone has bought reads where its order is', async () => {
  const { dispatch, getState } = stateStore;
  await signInForTests();
  dispatch(loginSuccess());
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  showPage(
    <>
      <Stack.Screen name={Routes.CartList} component={CartScreen} />
      <Stack.Screen name={Routes.CheckoutFlow} component={CheckoutFlowScreen} />
    </>,
  );
  await screen.findByText('Total: $749');
  await call(`DELETE /sandbox/carts/${getState().cart.cart.id}`);
  fireEvent.press(screen.getByText('Pagar | Apartar'), { nativeEvent: { timestamp: Date.now() } });
  await screen.findByText('Tu bolsa de compras está vacía');
  expect(toastBoard.read('error')).toMatch(/encuentras el pedido en Mis pedidos/);
});

test('whose bag the shop put away with an order that she didn’t pay reads that her goods come back', async () => {
  await signInForTests();
  stateStore.dispatch(loginSuccess());
  await call('PUT /sandbox/habits', { body: { cartCloses: 'created' } });
  await checkOutForTests();
  const network = globalThis.fetch;
  const broken = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    if (String(url).includes('/orders/historic')) throw new TypeError('Failed to fetch');
    return network(url, options);
  });
  await orderForTests();
  stateStore.dispatch(leaveCheckout());
  showPage(<Stack.Screen name={Routes.CartList} component={CartScreen} />);
  await screen.findByText('Si no pagaste tu pedido, tus productos vuelven en un momento.');
  broken.mockRestore();
  await screen.findByText('Total: $749');
});
