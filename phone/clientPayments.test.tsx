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

const openOrder = async (isWanted: (paid: number) => boolean) => {
  await signInForTests();
  const { dispatch, getState } = stateStore;
  await dispatch(fetchSociaStoreOrders({ filter: '', search: '' }));
  const order = getState().sociaStore.orders.find(({ selected_payment_option: option }) =>
    isWanted(option?.payment_detail.paid ?? 0),
  );
  await dispatch(getOrderDetails(order?.cart_id ?? ''));
  render(
    <Provider store={stateStore}>
      <OpenOrder />
    </Provider>,
  );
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
  await openOrder((paid) => paid > 0);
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

test('what she types for two payments is noted of both, and stays with one that she opens by a slip', async () => {
  await openOrder((paid) => paid === 0);
  const type = async (place: number, amount: string) => {
    fireEvent.press(screen.getAllByLabelText('Editar')[place] ?? screen.root);
    const field = await screen.findByLabelText('Ingresar importe');
    fireEvent.changeText(field, amount);
    fireEvent(field, 'submitEditing');
  };
  /** What the second and third payment are then, in the shop's books. */
  const tick = async (name: string, ...noted: [number, string][]) => {
    fireEvent.press(screen.getByLabelText(`Recibido: ${name}`));
    await waitFor(() => {
      const { selected_payment_option } = selectOrderDetails(stateStore.getState()) ?? {};
      const payments = selected_payment_option?.payment_detail.payments.slice(1, 3);
      expect(payments).toMatchObject(noted.map(([amount, status]) => ({ amount, status })));
    });
  };
  await type(1, '80.5');
  await type(2, '70');
  await tick('1 º pago', [80.5, 'paid'], [73.17, 'open']);
  await tick('2 º pago', [80.5, 'paid'], [70, 'paid']);
  await tick('1 º pago', [76.67, 'open'], [70, 'paid']);
  screen.getByText('$80.5');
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
