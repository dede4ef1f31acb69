import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Form } from '@/components/kit/Form/Form';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import type { CustomCartPaymentType } from '@/domain/clientOrders';
import type { SalesRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { emptyOrder } from '@/screens/WebStore/NewOrder/newOrderValues';
import { SociaStoreNewOrder } from '@/screens/WebStore/NewOrder/SociaStoreNewOrder';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { setSelectedStore } from '@/state/user/userSlice';
import { getData, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import { showPage } from './showPage';

const listen = jest.spyOn(AppState, 'addEventListener');
const turn = (state: 'background' | 'active') =>
  act(async () => {
    for (const [, tell] of listen.mock.calls) tell(state);
  });
const kept = () => getData(STORAGE_IDENTIFIERS.UNSENT_ORDER);

const choosePayment = jest.fn();
const draw = (mayBePlaced: boolean, paymentType?: CustomCartPaymentType) => (
  <Form defaultValues={emptyOrder} onSubmit={() => {}}>
    <FormInput name="name" label="Nombre" />
    <KeptForm
      storageKey={STORAGE_IDENTIFIERS.UNSENT_ORDER}
      mayBeSent={mayBePlaced}
      choice={paymentType}
      onGiveBack={choosePayment}
    />
  </Form>
);
const open = async (paymentType?: CustomCartPaymentType) => {
  listen.mockClear();
  render(draw(false, paymentType));
  await act(async () => {});
};
const field = () => screen.getByLabelText(/Nombre/);

test('a client’s order is there again after the system has ended the app, once', async () => {
  await open('installments');
  await turn('background');
  expect(await kept()).toBeNull();
  fireEvent.changeText(field(), 'Rosa');
  await turn('background');
  await turn('active');
  expect(await kept()).toBeNull();
  await turn('background');
  screen.unmount();

  await open();
  await waitFor(() => expect(field().props.value).toBe('Rosa'));
  expect(choosePayment).toHaveBeenCalledWith('installments');
  expect(await kept()).toBeNull();
  // It counts as entered: it is kept once more.
  await turn('background');
  expect(await kept()).toContain('Rosa');
});

test('an order that may be placed already isn’t kept to be placed again', async () => {
  await open();
  fireEvent.changeText(field(), 'Rosa');
  // She leaves the app just as she places it.
  await turn('background');
  expect(await kept()).toContain('Rosa');
  screen.rerender(draw(true));
  await waitFor(async () => expect(await kept()).toBeNull());
  await turn('background');
  expect(await kept()).toBeNull();
});

const Stack = createNativeStackNavigator<Pick<SalesRoutes, 'SociaStoreNewOrder'>>();

test('a client’s order that comes back says what it comes to, without being sent', async () => {
  await signInForTests();
  stateStore.dispatch(setSelectedStore(12));
  // The last size is what she asks her client for.
  const search = ['23', '24', ''].map((size) => ({ productId: '412306', size, quantity: '1' }));
  await storeRecord(STORAGE_IDENTIFIERS.UNSENT_ORDER, { values: { ...emptyOrder, search } });
  showPage(<Stack.Screen name={Routes.SociaStoreNewOrder} component={SociaStoreNewOrder} />);
  await screen.findByText('Pago contado');
  const { cart } = stateStore.getState().sociaStore.newOrder;
  expect(cart?.cart_items.map(({ size_label }) => size_label)).toEqual(['23', '24']);
});
