import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { call } from '@sandbox/testCalls';
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import type { CheckoutRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { CheckoutFlowScreen } from '@/screens/Checkout/CheckoutFlowScreen';
import { addItemToCart } from '@/state/cart/cartOperations';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { selectStoresAvailablesForCart } from '@/state/checkoutStores/checkoutStoresSelectors';
import { checkoutStoresUpdateStoresAvailablesForCart } from '@/state/checkoutStores/checkoutStoresSlice';
import { loginSuccess } from '@/state/login/loginSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { userUpdateAddresses, userUpdateCustomerData } from '@/state/user/userSlice';
import { Status } from '@/utils/status';
import { showPage } from './showPage';

const Stack = createNativeStackNavigator<Pick<CheckoutRoutes, 'CheckoutFlow'>>();

test('whose chosen store lacks a part of her grown bag reads so before she goes on', async () => {
  const { dispatch, getState } = stateStore;
  await signInForTests();
  dispatch(loginSuccess());
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  dispatch(choseInCheckout({ type: DELIVERY_TYPE.STORE_ADDRESS }));
  showPage(<Stack.Screen name={Routes.CheckoutFlow} component={CheckoutFlowScreen} />);
  await screen.findByText(/^1\. Tienda/);
  const [first, ...others] = selectStoresAvailablesForCart(getState());
  if (!first) throw new Error('No store has it');
  act(() => void dispatch(choseInCheckout({ storeId: first.store_id })));
  screen.getByText(`Tienda ${first.store_name}`);

  const unavailableProds = getState().cart.cart.items.map((line) => ({ ...line, left: 0 }));
  const lacking = { ...first, allAvailable: false, unavailableProds };
  act(() => void dispatch(checkoutStoresUpdateStoresAvailablesForCart([...others, lacking])));
  screen.getByText(`Tienda ${first.store_name}: no tiene todo`);
});

test('whose account has no e-mail address gives one in the checkout, and goes on', async () => {
  const { dispatch, getState } = stateStore;
  await signInForTests();
  dispatch(loginSuccess());
  dispatch(userUpdateCustomerData({ ...getState().user.customerData, email: '' }));
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  dispatch(choseInCheckout({ type: DELIVERY_TYPE.SOCIA_ADDRESS }));
  showPage(<Stack.Screen name={Routes.CheckoutFlow} component={CheckoutFlowScreen} />);
  // The step opens only once the page has found out how far she had come.
  await waitFor(() => {
    fireEvent.press(screen.getByText('Cambiar mi correo'));
    fireEvent.changeText(screen.getByTestId('email'), 'nueva@corvessa.example');
  });
  await userEvent.press(await screen.findByText('Continuar'));
  await screen.findByText('Código');
  let sent: { code: string } | undefined;
  while (!sent) sent = (await call('GET /sandbox/codes')).body.at(-1);
  fireEvent.changeText(screen.getByLabelText('Ingresar código'), sent.code);
  await screen.findByTestId('add-address-button');
  expect(screen.queryByText(/correo electrónico es inválido/)).toBeNull();
  const button = { name: 'Continuar con esta dirección', disabled: false };
  await userEvent.press(await screen.findByRole('button', button));
  await waitFor(() => expect(getState().order.customer?.email).toBe('nueva@corvessa.example'));
});

test.each([
  ['a postal code that is none any more', { postcode: '06999' }],
  ['only an old telephone number', { telephone: '55123456' }],
])('whose own address has %s mends it before a client’s order is billed to it', async (_, old) => {
  const { dispatch, getState } = stateStore;
  await signInForTests('100001');
  dispatch(loginSuccess());
  await dispatch(addItemToCart({ item: { sku: '41230645', qty: 1 } }));
  showPage(<Stack.Screen name={Routes.CheckoutFlow} component={CheckoutFlowScreen} />);
  await waitFor(() => expect(getState().shippingAddresses.status).toBe(Status.SUCCESS));
  const [home] = getState().user.customerData.addresses ?? [];
  if (!home) throw new Error('She has no address');
  act(() => void dispatch(userUpdateAddresses([{ ...home, ...old }])));
  act(() => void dispatch(choseInCheckout({ type: DELIVERY_TYPE.CONTACT_ADDRESS })));
  await waitFor(() => {
    fireEvent.press(screen.getByText('Corregir mi dirección'));
    screen.getByDisplayValue('Donceles');
  });
});
