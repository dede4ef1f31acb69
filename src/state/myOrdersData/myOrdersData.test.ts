import { call } from '@sandbox/testCalls';
import { failNext } from '@/services/signInForTests';
import { getStoreSchedules } from '@/state/checkout/checkoutStoresOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import {
  fetchContestDetails,
  fetchMyApartadosOrders,
  fetchMyDeliveryOrders,
  fetchMyOrderById,
  fetchMyPickitOrders,
  fetchMyPickupOrders,
  fetchOrderDetails,
  fetchOrderSchedule,
} from './myOrdersDataOperations';
import { myOrdersStateReset } from './myOrdersDataSlice';
import { setOrderScheduleSelected } from './orderScheduleOperations';

const mockToast = jest.fn();
jest.mock('@/utils/toast', () => ({ showToastError: (text: string) => mockToast(text) }));

const { dispatch, getState } = stateStore;
const lists = () => getState().myOrdersData.myOrders;
const details = () => getState().myOrdersData.myOrderDetails;
const NOT_LOADED = 'No se pudo completar la petición';

beforeEach(async () => {
  mockToast.mockClear();
  await signInForTests();
});

test('each list has its own orders, a page at a time', async () => {
  await Promise.all([
    dispatch(fetchMyDeliveryOrders()),
    dispatch(fetchMyPickupOrders()),
    dispatch(fetchMyApartadosOrders()),
    dispatch(fetchMyPickitOrders()),
  ]);
  const { deliveryOrders, pickupOrders, apartadosOrders, pickitOrders } = lists();
  const counts = [deliveryOrders, pickupOrders, apartadosOrders, pickitOrders].map(
    ({ total_count }) => total_count,
  );
  expect(new Set(counts).size).toBe(4);
  expect(deliveryOrders.orders).toHaveLength(10);
  expect(pickupOrders.orders[0]?.store_name).toBeTruthy();

  await dispatch(fetchMyDeliveryOrders({}, 2));
  expect(lists().deliveryOrders.total_count).toBe(deliveryOrders.total_count);
  expect(lists().deliveryOrders.orders).not.toContainEqual(deliveryOrders.orders[0]);
});

test('a range of dates leaves out what is older or newer', async () => {
  const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000);
  await dispatch(fetchMyDeliveryOrders());
  const all = lists().deliveryOrders.total_count;
  const requests = jest.spyOn(globalThis, 'fetch');
  await dispatch(fetchMyDeliveryOrders({ from: daysAgo(60) }));
  // The backend knows a range only with both ends.
  const { searchParams } = new URL(String(requests.mock.lastCall?.[0]));
  expect(Number(searchParams.get('to')) * 1000).toBeGreaterThan(Date.now());
  requests.mockRestore();
  const recent = lists().deliveryOrders.total_count;
  await dispatch(fetchMyDeliveryOrders({ to: daysAgo(60) }));
  expect(lists().deliveryOrders.total_count).toBe(all - recent);
  expect(recent).toBeGreaterThan(0);
});

test('a failed page keeps the one before, and a late one does not count', async () => {
  await dispatch(fetchMyDeliveryOrders());
  const shown = lists().deliveryOrders;
  await failNext('/v1/api-composer/orders/historic');
  await dispatch(fetchMyDeliveryOrders({}, 2));
  expect(lists()).toMatchObject({ deliveryStatus: 'failed', deliveryOrders: shown });
  expect(mockToast).toHaveBeenCalledWith(NOT_LOADED);

  await failNext('/v1/api-composer/orders/historic', { delay: 200 });
  const late = dispatch(fetchMyDeliveryOrders({}, 2));
  await dispatch(fetchMyDeliveryOrders({}, 3));
  const third = lists().deliveryOrders;
  await late;
  expect(lists().deliveryOrders).toBe(third);
});

test('a list is read again behind what she sees, which stays when that fails', async () => {
  await dispatch(fetchMyDeliveryOrders());
  const unpaid = lists().deliveryOrders.orders.findIndex(({ status }) => status === 'CREATED');
  const findUnpaid = () => lists().deliveryOrders.orders[unpaid];
  await call(`POST /sandbox/orders/${findUnpaid()?.magento_order_id}/payment`);
  const again = dispatch(fetchMyDeliveryOrders({}, 1, true));
  expect(lists().deliveryStatus).toBe('success');
  await again;
  expect(findUnpaid()?.status).toBe('CONFIRMED');
  await failNext('/v1/api-composer/orders/historic');
  await dispatch(fetchMyDeliveryOrders({}, 1, true));
  await failNext('/v1/api-composer/orders/historic', { drop: true });
  await dispatch(fetchMyDeliveryOrders());
  expect([lists().deliveryStatus, mockToast.mock.calls]).toEqual(['success', []]);
});

test('an order is found by its number, whatever is typed', async () => {
  await dispatch(fetchMyPickupOrders());
  const [wanted] = lists().pickupOrders.orders;
  await dispatch(fetchMyOrderById(String(wanted?.orvale_id)));
  expect(lists().searchOrders).toEqual({ total_count: 1, orders: [wanted] });
  await dispatch(fetchMyOrderById('1&customerId=100002#'));
  expect(lists()).toMatchObject({ searchStatus: 'success', searchOrders: { total_count: 0 } });
});

const openFirst = async (status: string) => {
  await dispatch(fetchMyPickupOrders());
  const entry = lists().pickupOrders.orders.find((order) => order.status === status);
  await dispatch(fetchOrderDetails(entry?.magento_order_id ?? ''));
};

test('details come with the store, the appointment and what returns need', async () => {
  await openFirst('SCHEDULED');
  const { selectedOrder, selectedStore, orderSchedule } = details();
  expect(selectedOrder).toMatchObject({ status: 'SCHEDULED', store_id: selectedStore?.id });
  expect(orderSchedule?.collect_code).toMatch(/^\d{6}$/);
  expect(selectedOrder?.receipt_id).toBeUndefined();

  await openFirst('COLLECTED');
  expect(details()).toMatchObject({ status: 'success', orderSchedule: null });
  expect(details().selectedOrder?.receipt_id).toBeTruthy();

  await dispatch(fetchOrderDetails('1'));
  expect(details()).toMatchObject({ status: 'failed', selectedOrder: null });
});

test('an answer that comes late isn’t shown as another order’s', async () => {
  await dispatch(fetchMyPickupOrders());
  const [first, second] = lists().pickupOrders.orders.map((order) => order.magento_order_id);
  await dispatch(fetchOrderDetails(first ?? ''));
  await failNext('/v1/api-composer/customers/*', { delay: 200 });
  const late = dispatch(fetchOrderDetails(first ?? ''));
  // Read anew, it stays on show; another one doesn't.
  expect(details().selectedOrder).not.toBeNull();
  const next = dispatch(fetchOrderDetails(second ?? ''));
  expect(details().selectedOrder).toBeNull();
  await next;
  const shown = details().selectedOrder;
  expect((await late).how).toBe('late');
  expect(details()).toMatchObject({ orderId: second, selectedOrder: shown });
});

test('what the details say of an order, its row says too', async () => {
  await dispatch(fetchMyDeliveryOrders());
  const row = () => lists().deliveryOrders.orders[0];
  await call(`POST /sandbox/orders/${row()?.magento_order_id}/payment`);
  expect(row()?.status).toBe('CREATED');
  await dispatch(fetchOrderDetails(row()?.magento_order_id ?? ''));
  expect(row()?.status).toBe('CONFIRMED');
});

test('an appointment that couldn’t be read is asked for again', async () => {
  await failNext('/v1/scheduler/schedules');
  await openFirst('SCHEDULED');
  const { selectedOrder, status, orderSchedule } = details();
  expect([status, orderSchedule]).toEqual(['success', null]);
  if (selectedOrder) await dispatch(fetchOrderSchedule(selectedOrder));
  expect(details().orderSchedule?.collect_code).toMatch(/^\d{6}$/);

  // At the store's counter, coming back to the app doesn't cost her the code.
  await failNext('/v1/scheduler/schedules');
  await dispatch(fetchOrderDetails(details().orderId ?? ''));
  expect(details().orderSchedule?.collect_code).toMatch(/^\d{6}$/);

  // Unless the store knows of no such appointment any more.
  await failNext('/v1/scheduler/schedules', { status: 404 });
  await dispatch(fetchOrderDetails(details().orderId ?? ''));
  expect(details().orderSchedule).toBeNull();
});

test('a delivery code is there without the list of stores, and a store that is known stays', async () => {
  dispatch(myOrdersStateReset());
  await failNext('/v1/stores');
  await openFirst('SCHEDULED');
  expect(details()).toMatchObject({ status: 'success', selectedStore: null });
  expect(details().orderSchedule?.collect_code).toMatch(/^\d{6}$/);

  const readAgain = () => dispatch(fetchOrderDetails(details().orderId ?? ''));
  await readAgain();
  const store = details().selectedStore;
  expect(store).toMatchObject({ id: details().selectedOrder?.store_id });
  await failNext('/v1/stores');
  await readAgain();
  expect(details().selectedStore).toEqual(store);
});

/** Gets ready to book a time for the order that is open. */
const chooseTime = async () => {
  const { order_id = '', store_id = '' } = details().selectedOrder ?? {};
  await dispatch(getStoreSchedules(store_id, order_id));
  const slot = getState().checkoutStores.schedulesForStore[3];
  if (!slot) throw new Error('The store has no time for her');
  const booking = setOrderScheduleSelected(order_id, String(store_id), '100001', slot);
  return { slot, book: () => dispatch(booking) };
};

test('an order that is ready gets an appointment', async () => {
  await openFirst('READY');
  const { slot, book } = await chooseTime();

  // Somebody else has that hour, and the scheduler still knows the appointment that she has missed.
  await failNext('/v1/scheduler/schedules', { method: 'POST', status: 409 });
  const missed = { collect_code: '123456', scheduled_formatted_date: 'lunes, 3 de junio de 2024' };
  await failNext('/v1/scheduler/schedules', { method: 'GET', body: missed });
  await book();
  expect(details()).toMatchObject({ orderScheduleState: 'failed', orderSchedule: null });
  expect(mockToast).toHaveBeenCalledWith('No se pudo agendar una programación');
  // The missed one is told once, whether the app has asked or not.
  await call('GET /v1/scheduler/schedules');
  await book();
  expect(details().orderScheduleState).toBe('success');
  expect(details().selectedOrder?.status).toBe('SCHEDULED');
  const hour = slot.start_date.slice(-5);
  expect(details().orderSchedule?.scheduled_formatted_date).toContain(hour);
  dispatch(myOrdersStateReset());
  await openFirst('SCHEDULED');
  expect(details().orderSchedule).not.toBeNull();
});

test('an appointment whose answer is lost is found, also while she looks at another order', async () => {
  await dispatch(fetchMyApartadosOrders());
  const ready = lists().apartadosOrders.orders.find(({ status }) => status === 'READY');
  await dispatch(fetchOrderDetails(ready?.magento_order_id ?? ''));
  const { book } = await chooseTime();
  await failNext('/v1/scheduler/schedules', { method: 'POST', lost: true, delay: 500 });
  const booking = book();
  await openFirst('COLLECTED');
  expect((await booking).how).toBe('done');
});

test('what a member buys brings her nearer to the goal', async () => {
  await dispatch(fetchContestDetails());
  const contest = () => getState().myOrdersData.myContestDetails;
  const { goal, current, missing } = contest().details;
  expect(goal).toBeGreaterThan(0);
  expect(current + missing).toBeCloseTo(goal);
  await failNext('/v1/orders/contest');
  await dispatch(fetchContestDetails());
  expect(contest()).toMatchObject({ status: 'failed', details: { goal } });
});
