import { call } from '@sandbox/testCalls';
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { ScheduleSlot } from '@/domain/orderSchedule';
import { PickupScheduleModal } from '@/screens/Profile/MyOrderDetails/PickupScheduleModal';
import { getMyHistoricOrders } from '@/services/orderHistoryService';
import { fetchOrderDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { selectSelectedOrder } from '@/state/myOrdersData/myOrdersDataSelectors';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

const slot = (day: string, hour: number): ScheduleSlot => ({
  start_date: `${day} ${hour}:00`,
  end_date: `${day} ${hour + 1}:00`,
});
const offer = (body: ScheduleSlot[]) =>
  call('POST /sandbox/fail', { body: { path: '/v1/scheduler/availabilities', body, times: 1 } });

test('where her hour is gone, to somebody else or on another day, no other one takes its place', async () => {
  const { dispatch, getState } = stateStore;
  await signInForTests();
  const { orders } = await getMyHistoricOrders('100001', 1, 'pickup');
  const ready = orders.find(({ status }) => status === 'READY');
  await dispatch(fetchOrderDetails(ready?.magento_order_id ?? ''));
  const order = selectSelectedOrder(getState());
  if (!order) throw new Error('No order waits for its appointment');
  await offer([slot('2030-05-06', 10), slot('2030-05-06', 12)]);
  const setIsVisible = jest.fn();
  const onUnsure = jest.fn();
  render(
    <Provider store={stateStore}>
      <PickupScheduleModal isVisible {...{ setIsVisible, onUnsure }} data={order} />
    </Provider>,
  );
  const book = () => screen.getByRole('button', { name: 'Programar Cita' });

  // The hour that stands there from the beginning is hers, too, once she has asked for it.
  await screen.findByLabelText('Seleccione una hora, 10:00 - 11:00');
  await offer([slot('2030-05-06', 12), slot('2030-05-07', 10)]);
  await userEvent.press(book());
  fireEvent.press(await screen.findByLabelText('Seleccione una hora, Elige otra hora'));
  expect(book()).toBeDisabled();

  fireEvent.press(screen.getByText('12:00 - 13:00'));
  expect(book()).toBeEnabled();
  fireEvent.press(screen.getByLabelText(/^Seleccione un día/));
  fireEvent(screen.getByTestId('datePickerTestID'), 'valueChange', {}, new Date(2030, 4, 7));
  fireEvent.press(screen.getByLabelText('Seleccione una hora, Elige otra hora'));
  expect(book()).toBeDisabled();

  // That was the last one of the day. The next day has the same hour.
  fireEvent.press(screen.getByText('10:00 - 11:00'));
  await offer([slot('2030-05-08', 10)]);
  await userEvent.press(book());
  await screen.findByLabelText('Seleccione un día, 2030/05/08');
  screen.getByLabelText('Seleccione una hora, Elige otra hora');
  expect(book()).toBeDisabled();

  // Nobody knows whether it is booked: her choice stays for the next try.
  fireEvent.press(screen.getByLabelText('Seleccione una hora, Elige otra hora'));
  fireEvent.press(screen.getByText('10:00 - 11:00'));
  for (const path of ['/v1/scheduler/schedules', '/v1/api-composer/customers/*'])
    await call('POST /sandbox/fail', { body: { path, status: 502, times: 9 } });
  await userEvent.press(book());
  await waitFor(() => expect(onUnsure).toHaveBeenCalled());
  expect(setIsVisible).not.toHaveBeenCalled();
  screen.getByLabelText('Seleccione una hora, 10:00 - 11:00');
});
