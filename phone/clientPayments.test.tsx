import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { PaymentsTab } from '@/screens/WebStore/ClientOrder/Payments/PaymentsTab';
import { fetchSociaStoreOrders, getOrderDetails } from '@/state/sociaStore/clientOrderOperations';
import { selectOrderDetails } from '@/state/sociaStore/sociaStoreSelectors';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

const OpenOrder = () => {
  const order = useSelector(selectOrderDetails);
  const payments = order?.selected_payment_option?.payment_detail.payments;
  return order && <PaymentsTab order={order} payments={payments} />;
};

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
