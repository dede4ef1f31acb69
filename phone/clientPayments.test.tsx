import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState, Platform } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import type { CustomCart, CustomCartPayment } from '@/domain/clientOrders';
import { PaymentsTab } from '@/screens/WebStore/ClientOrder/Payments/PaymentsTab';
import { OrderListItem } from '@/screens/WebStore/ClientOrders/OrderListItem';
import { fetchSociaStoreOrders, getOrderDetails } from '@/state/sociaStore/clientOrderOperations';
import { selectOrderDetails } from '@/state/sociaStore/sociaStoreSelectors';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

const OpenOrder = () => {
  const order = useSelector(selectOrderDetails);
  const payments = order?.selected_payment_option?.payment_detail.payments;
  return order && <PaymentsTab order={order} payments={payments} />;
};

const orderWith = (payments: CustomCartPayment[]): CustomCart => ({
  ...{ cart_id: '1', order_id: 1, status: 'created', order_created_at: '2024-05-01' },
  ...{ grand_total: 200, cart_items: [] },
  selected_payment_option: {
    type: 'cash',
    payment_detail: { downpayment: false, paid: 100, left: 100, payments },
  },
});

test('a payment gets the day that she picks, on every phone in its own way', async () => {
  await signInForTests();
  const { dispatch, getState } = stateStore;
  await dispatch(fetchSociaStoreOrders({ filter: '', search: '' }));
  const paid = getState().sociaStore.orders.find(
    ({ selected_payment_option }) => selected_payment_option?.payment_detail.paid,
  );
  await dispatch(getOrderDetails(paid?.cart_id ?? ''));
  render(
    <Provider store={stateStore}>
      <OpenOrder />
    </Provider>,
  );

  const [calendar] = screen.getAllByLabelText('Editar fecha');
  if (calendar) fireEvent.press(calendar);
  const wheels = screen.getByTestId('datePickerTestID');
  fireEvent(wheels, 'valueChange', {}, new Date(2024, 4, 2));
  if (Platform.OS === 'ios') {
    // Its wheels tell of every turn. What counts is where they stand at the end.
    fireEvent(wheels, 'valueChange', {}, new Date(2024, 4, 3));
    fireEvent.press(screen.getByLabelText('Cerrar'));
  }
  const day = Platform.OS === 'ios' ? 3 : 2;
  await waitFor(() => screen.getByText(new RegExp(`${day} de mayo de 2024`)));
});

test.each([
  { noted: 'nothing', isEntered: true, change: {}, shown: '$80' },
  { noted: 'that payment', isEntered: false, change: { amount: 90, status: 'paid' }, shown: '$90' },
] as const)('an amount that she enters, after another phone has noted $noted', async (given) => {
  const open: CustomCartPayment = { id: 1, amount: 100, status: 'open' };
  const order = orderWith([open]);
  const show = (payments: CustomCartPayment[]) => (
    <Provider store={stateStore}>
      <PaymentsTab order={order} payments={payments} />
    </Provider>
  );
  const { rerender } = render(show([open]));
  fireEvent.press(screen.getByLabelText('Editar'));
  const field = await screen.findByLabelText('Ingresar importe');
  fireEvent.changeText(field, '80');
  if (given.isEntered) fireEvent(field, 'submitEditing');
  rerender(show([{ ...open, ...given.change }]));
  screen.getByText(given.shown);
  // Closed only now, the sheet would write over what was noted.
  expect(screen.queryByText('Listo')).toBeNull();
});

test('a received payment that is opened again by a slip keeps its amount', () => {
  const show = (first: CustomCartPayment, rest: number) => {
    const payments: CustomCartPayment[] = [first, { id: 2, amount: rest, status: 'open' }];
    return (
      <Provider store={stateStore}>
        <PaymentsTab order={orderWith(payments)} payments={payments} />
      </Provider>
    );
  };
  const { rerender } = render(show({ id: 1, amount: 30, status: 'paid' }, 170));
  // The order comes with the answer, and is read once more after it.
  for (const _ of [1, 2]) rerender(show({ id: 1, amount: 100, status: 'open' }, 100));
  screen.getByText('$30');
  screen.getByText('$100');
});

test('an order that has stayed open for days goes by the day on which she comes back', () => {
  const paidAt = new Date(2024, 4, 2, 20);
  const payments: CustomCartPayment[] = [
    { id: 1, amount: 100, status: 'paid', date: paidAt.toISOString() },
    { id: 2, amount: 100, status: 'open' },
  ];
  const listen = jest.spyOn(AppState, 'addEventListener');
  jest.useFakeTimers({ now: paidAt });
  render(
    <Provider store={stateStore}>
      <PaymentsTab order={orderWith(payments)} payments={payments} />
    </Provider>,
  );

  jest.setSystemTime(new Date(2024, 4, 5, 20));
  act(() => {
    for (const state of ['background', 'active'] as const) {
      for (const [, tell] of listen.mock.calls) tell(state);
    }
  });
  screen.getByText(/3 días desde el último pago/);
});

test('the list tells what a client owes, and what she gets back', () => {
  const { rerender } = render(<OrderListItem order={orderWith([])} />);
  screen.getByText('Por recibir');
  screen.getByText('$100');
  rerender(<OrderListItem order={{ ...orderWith([]), grand_total: 60 }} />);
  screen.getByText('Recibido de más');
  screen.getByText('$40');
});
