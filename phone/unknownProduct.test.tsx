import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import type { SalesRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { emptyOrder } from '@/screens/WebStore/NewOrder/newOrderValues';
import { SociaStoreNewOrder } from '@/screens/WebStore/NewOrder/SociaStoreNewOrder';
import { useNewOrder } from '@/screens/WebStore/NewOrder/useNewOrder';
import { failNext, holdNext } from '@/services/signInForTests';
import { getSociaStoreNewOrderProductsSizes } from '@/state/multiOrder/multiOrderOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { setSelectedStore } from '@/state/user/userSlice';
import { STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import { showToastError } from '@/utils/toast';
import { see } from './app';
import { showPage } from './showPage';

jest.mock('@/utils/toast');

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={stateStore}>{children}</Provider>
);

test.each([
  [500, 'Ocurrió un problema, vuelva a intentarlo más tarde'],
  [404, 'Su producto 412306 no fue encontrado'],
])('a client’s product is only called unknown if the shop says so: %i', async (status, text) => {
  await signInForTests();
  const { result } = renderHook(() => useNewOrder(() => {}), { wrapper });
  await failNext('/v1/inventories/412306/arrival-date', { status, times: 2 });
  await act(async () => {
    await stateStore.dispatch(getSociaStoreNewOrderProductsSizes('412306', 0, false));
  });
  jest.mocked(showToastError).mockClear();
  const search = [{ productId: '412306', size: '24', quantity: '1' }];
  await act(() => result.current.register({ ...emptyOrder, search }));
  expect(jest.mocked(showToastError).mock.calls).toEqual([[text]]);
});

const Stack = createNativeStackNavigator<Pick<SalesRoutes, 'SociaStoreNewOrder'>>();

test('a client’s order is empty once the store that she has chosen has none of it', async () => {
  await signInForTests();
  stateStore.dispatch(setSelectedStore(ECOMMMERCE_STORE_ID));
  const search = [{ productId: '437429', size: 'UNITALLA', quantity: '1' }];
  await storeRecord(STORAGE_IDENTIFIERS.UNSENT_ORDER, { values: { search }, keptAt: Date.now() });
  showPage(<Stack.Screen name={Routes.SociaStoreNewOrder} component={SociaStoreNewOrder} />);
  await see(/^Total/);
  const know = await holdNext('/v1/inventories/437429/arrival-date');
  act(() => void stateStore.dispatch(setSelectedStore(26)));
  await act(() => new Promise((done) => setTimeout(done, 1200)));
  await know();
  await waitFor(() => expect(screen.queryByText(/^Total/)).not.toBeOnTheScreen());
});

test('a client’s order has the sizes of the store that she chooses meanwhile, and says whose they are', async () => {
  await signInForTests();
  stateStore.dispatch(setSelectedStore(ECOMMMERCE_STORE_ID));
  const search = [
    { productId: '412343', size: '24', quantity: '2' },
    { productId: '412343', size: '27', quantity: '1' },
    { productId: '437429', size: 'UNITALLA', quantity: '1' },
  ];
  await storeRecord(STORAGE_IDENTIFIERS.UNSENT_ORDER, { values: { search }, keptAt: Date.now() });
  showPage(<Stack.Screen name={Routes.SociaStoreNewOrder} component={SociaStoreNewOrder} />);
  const ordered = () =>
    stateStore
      .getState()
      .sociaStore.newOrder.cart?.cart_items.map(({ size_label, qty }) => `${qty} × ${size_label}`);
  await waitFor(() => expect(ordered()).toEqual(['2 × 24', '1 × 27', '1 × UNITALLA']));
  jest.mocked(showToastError).mockClear();

  // Its sizes come later than the total is asked for.
  const know = await holdNext('/v1/inventories/412343/arrival-date');
  act(() => void stateStore.dispatch(setSelectedStore(26)));
  await see('Sin tallas disponibles en Cuernavaca');
  await act(() => new Promise((done) => setTimeout(done, 1200)));
  await know();
  await waitFor(() => expect(ordered()).toEqual(['2 × 24']));
  expect(
    screen.getAllByLabelText(/^Ingresar Talla/).map((field) => field.props.accessibilityLabel),
  ).toEqual(['Ingresar Talla 24', 'Ingresar Talla', 'Ingresar Talla']);
  expect(showToastError).not.toHaveBeenCalled();
});
