import { call } from '@sandbox/testCalls';
import { showScreenForTests } from '@/routes/showScreenForTests';
import { failNext, sendTwice } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { showToastError, showToastSuccess } from '@/utils/toast';
import {
  deleteCustomCartOrder,
  fetchHasOrdersPendingItems,
  fetchSociaStoreMoreOrders,
  fetchSociaStoreOrders,
  getOrderContactDetails,
  getOrderDetails,
  markCartPaymentAsOpen,
  refreshSociaStoreOrders,
  saveOrderContactAddress,
  updateCartPayment,
  updatingOrderItems,
} from './clientOrderOperations';
import { selectSociaStoreOrderDetailItems } from './sociaStoreSelectors';
import { clearOrderDetails } from './sociaStoreSlice';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const store = () => getState().sociaStore;
const all = { filter: '', search: '' } as const;
const successes = () => jest.mocked(showToastSuccess).mock.calls.flat();
const detail = () => store().orderDetails?.selected_payment_option?.payment_detail;

const open = async (find: (order: ReturnType<typeof store>['orders'][number]) => boolean) => {
  await dispatch(fetchSociaStoreOrders(all));
  const order = store().orders.find(find);
  if (!order) throw new Error('No such order');
  await dispatch(getOrderDetails(order.cart_id));
  return order;
};

beforeEach(async () => {
  jest.clearAllMocks();
  await signInForTests();
});

describe('the list', () => {
  test('grows page by page', async () => {
    await dispatch(fetchSociaStoreOrders(all));
    expect([store().orders.length, store().ordersTotalPages]).toEqual([10, 2]);
    await dispatch(fetchSociaStoreMoreOrders(all));
    await dispatch(fetchSociaStoreMoreOrders(all, 2));
    const ids = store().orders.map(({ cart_id }) => cart_id);
    expect(new Set(ids).size).toBe(store().ordersTotalCount);
  });

  test.each([
    [{ filter: 'purchased', search: '' }, (names: string[]) => names.length > 1],
    [{ filter: '', search: 'Núñez' }, (names: string[]) => new Set(names).size === 1],
    [{ filter: '', search: '&status=CREATED' }, (names: string[]) => names.length === 0],
  ] as const)('is narrowed by %j', async (options, isRight) => {
    await dispatch(fetchSociaStoreOrders(options));
    expect(store().ordersStatus).toBe('success');
    expect(isRight(store().orders.map(({ contact }) => contact?.last_name ?? ''))).toBe(true);
    const statuses = new Set(store().orders.map(({ status }) => status));
    if (options.filter) expect(statuses).toEqual(new Set([options.filter]));
  });

  test('keeps out a page that belongs to the list before it', async () => {
    await dispatch(fetchSociaStoreOrders(all));
    await failNext('/v1/custom-cart', { delay: 150 });
    const late = dispatch(fetchSociaStoreMoreOrders(all));
    await dispatch(fetchSociaStoreOrders({ filter: 'purchased', search: '' }));
    const { orders } = store();
    expect(await late).toEqual({ how: 'late' });
    expect(store()).toMatchObject({ orders, moreOrdersStatus: 'idle' });
  });

  test('takes in what a client orders meanwhile, and stays as far as it was loaded', async () => {
    await dispatch(fetchSociaStoreOrders(all));
    const order = {
      ...{ first_name: 'Nora', last_name: 'Paz', phone: '5511112222', notes: '' },
      items: [{ sku: '41230647', qty: 1 }],
    };
    const store_id = encodeURIComponent('guadalupehernández');
    await call(`POST /tienda/${store_id}/pedidos`, { body: order });
    await dispatch(fetchSociaStoreMoreOrders(all));
    // The one that was last on the first page comes on the second one, too.
    expect(store().orders).toHaveLength(19);
    await dispatch(refreshSociaStoreOrders(all));
    expect(store().orders).toHaveLength(20);
    expect(store().orders[0]?.contact?.first_name).toBe('Nora');
  });

  test('stays when it can’t be loaded, and loses an order only once it is deleted', async () => {
    const { cart_id } = await open(({ status }) => status === 'purchased');
    const { orders } = store();
    await failNext('/v1/custom-cart');
    await dispatch(fetchSociaStoreOrders(all));
    await failNext(`/v1/custom-cart/${cart_id}`, { method: 'DELETE', status: 204 });
    await dispatch(deleteCustomCartOrder(cart_id));
    expect(store().orders).toBe(orders);
    expect(showToastError).toHaveBeenCalledTimes(2);
    // The list is read again as she comes back to it.
    await failNext('/v1/custom-cart', { delay: 150 });
    const refreshing = dispatch(refreshSociaStoreOrders(all));
    const sendOnce = sendTwice(`/${cart_id}`);
    await dispatch(deleteCustomCartOrder(cart_id));
    sendOnce();
    await refreshing;
    expect(store().orders).toHaveLength(orders.length - 1);
  });
});

describe('an open order', () => {
  const items = () => selectSociaStoreOrderDetailItems(getState());

  test('is bought once all of its products are', async () => {
    const { cart_id } = await open(
      ({ status, cart_items }) => status === 'created' && cart_items.length > 1,
    );
    const [first, ...others] = items().pendingItems;
    const change = (status: 'canceled' | 'purchased', changed = others, single = false) =>
      dispatch(
        updatingOrderItems(
          cart_id,
          changed.map(({ sku, qty }) => ({ sku, qty, status })),
          status,
          single,
        ),
      );
    const before = store().orderDetails?.grand_total ?? 0;
    await change('canceled', first && [first]);
    expect(store().orderDetails?.grand_total).toBeLessThan(before);
    await change('purchased');
    expect(store().orderDetails?.status).toBe('purchased');
    expect(items()).toMatchObject({ pendingItems: [], purchasedItems: { length: others.length } });
    await change('purchased', others, true);
    expect(successes()).toEqual([
      '¡Productos eliminados con éxito!',
      '¡Productos marcados como comprados con éxito!',
      '¡Producto actualizado con éxito!',
    ]);
  });

  test('divides what is left among the payments that are open', async () => {
    await open(
      ({ selected_payment_option }) =>
        selected_payment_option?.type === 'installments' &&
        selected_payment_option.payment_detail.paid === 0,
    );
    const planned = detail()?.payments.map(({ amount }) => amount);
    const [paymentId = ''] = detail()?.payments.map(({ id }) => id) ?? [];
    const date = '2024-05-10T12:00:00.000Z';
    await dispatch(updateCartPayment({ paymentId, amount: 100.5, date }));
    const { payments = [], paid, left = 0 } = detail() ?? {};
    expect(payments[0]).toMatchObject({ status: 'paid', amount: 100.5, date });
    expect(paid).toBe(100.5);
    const open_ = payments.slice(1).reduce((sum, { amount }) => sum + amount * 100, 0);
    expect(Math.round(open_)).toBe(Math.round(left * 100));

    await dispatch(markCartPaymentAsOpen({ paymentId }));
    expect(detail()?.payments.map(({ amount }) => amount)).toEqual(planned);
    await failNext(`/v1/custom-cart/payments/${paymentId}/paid`);
    const shown = store().orderDetails;
    await dispatch(updateCartPayment({ paymentId }));
    expect(store()).toMatchObject({
      orderDetails: shown,
      sociaStoreOrderDetailsLoading: 'failed',
    });
  });

  test('names itself when a payment fails after she has gone on to the next one', async () => {
    const { contact, order_id } = await open(({ status }) => status === 'created');
    const [paymentId = ''] = detail()?.payments.map(({ id }) => id) ?? [];
    await failNext(`/v1/custom-cart/payments/${paymentId}/paid`);
    showScreenForTests('her order');
    const late = dispatch(updateCartPayment({ paymentId }));
    showScreenForTests('the next one');
    dispatch(clearOrderDetails());
    await late;
    const name = `${contact?.first_name} ${contact?.last_name}, orden ${order_id}`;
    expect(showToastError).toHaveBeenCalledWith(expect.stringContaining(`${name}: Ocurrió`));
  });

  const recount = (cartId: string, sku: string, qty: number) =>
    dispatch(updatingOrderItems(cartId, [{ sku, qty, status: 'pending' }], 'pending', true));

  test('stays closed, and is not replaced, when a late answer about another one comes', async () => {
    const { cart_id, cart_items } = await open(({ status }) => status === 'created');
    const sku = cart_items[0]?.sku ?? '';
    const closed = recount(cart_id, sku, 3);
    dispatch(clearOrderDetails());
    await closed;
    expect(store().orderDetails).toBeNull();

    await dispatch(getOrderDetails(cart_id));
    await failNext(`/v1/custom-cart/${cart_id}/items`, { delay: 150 });
    const late = recount(cart_id, sku, 4);
    dispatch(clearOrderDetails());
    const other = store().orders.find((order) => order.cart_id !== cart_id)?.cart_id ?? '';
    await failNext(`/v1/custom-cart/${other}`, { delay: 300 });
    const opening = dispatch(getOrderDetails(other));
    await late;
    // The other order is open already, though nothing of it has come.
    expect(store()).toMatchObject({
      orderDetails: null,
      sociaStoreOrderDetailsLoading: 'loading',
    });
    await opening;
    expect(store().orderDetails?.cart_id).toBe(other);
    // The list knows what became of the first.
    const row = store().orders.find((order) => order.cart_id === cart_id);
    expect(row?.cart_items.find((item) => item.sku === sku)?.qty).toBe(4);
  });

  test('opens at once after a first try that hangs', async () => {
    const { cart_id } = await open(({ status }) => status === 'created');
    await failNext(`/v1/custom-cart/${cart_id}`, { delay: 1000 });
    const opening = dispatch(getOrderDetails(cart_id));
    await new Promise((resolve) => setTimeout(resolve, 50));
    dispatch(clearOrderDetails());
    const begun = Date.now();
    await dispatch(getOrderDetails(cart_id));
    expect(Date.now() - begun).toBeLessThan(700);
    await opening;
    expect(store()).toMatchObject({
      orderDetails: { cart_id },
      sociaStoreOrderDetailsLoading: 'success',
    });
  });

  test('shows the last of several changes, and is busy until it has come', async () => {
    const { cart_id, cart_items } = await open(({ status }) => status === 'created');
    const sku = cart_items[0]?.sku ?? '';
    await failNext(`/v1/custom-cart/${cart_id}/items`, { delay: 150 });
    const first = recount(cart_id, sku, 5);
    const last = recount(cart_id, sku, 6);
    const reading = dispatch(getOrderDetails(cart_id));
    await first;
    expect(store().sociaStoreOrderDetailsLoading).toBe('loading');
    await Promise.all([last, reading]);
    expect(store().sociaStoreOrderDetailsLoading).toBe('success');
    expect(items().pendingItems.find((item) => item.sku === sku)?.qty).toBe(6);
  });

  test('is read before a change counts as failed', async () => {
    const { cart_id, cart_items } = await open(({ status }) => status === 'created');
    const path = `/v1/custom-cart/${cart_id}/items`;
    const sku = cart_items[0]?.sku ?? '';
    await failNext(path, { lost: true });
    expect((await recount(cart_id, sku, 7)).how).toBe('done');
    expect(items().pendingItems.find((item) => item.sku === sku)?.qty).toBe(7);
    expect(showToastError).not.toHaveBeenCalled();
    await failNext(path, { drop: true });
    expect((await recount(cart_id, sku, 8)).how).toBe('failed');
    expect(items().pendingItems.find((item) => item.sku === sku)?.qty).toBe(7);
  });

  test('brings its client with her addresses, who stays when the order closes', async () => {
    const { contact } = await open(() => true);
    await dispatch(getOrderContactDetails(contact?.contact_id ?? ''));
    dispatch(clearOrderDetails());
    expect(store().orderDetailsContact).toMatchObject({ ...contact });
    expect(store().orderDetailsContact?.addresses).toBeDefined();
    expect(items()).toEqual({ pendingItems: [], purchasedItems: [], payments: undefined });
  });
});

test('an address whose answer is lost is added once, and shown', async () => {
  const { contact } = await open(() => true);
  const id = contact?.contact_id ?? '';
  const addresses = () => store().orderDetailsContact?.addresses ?? [];
  await dispatch(getOrderContactDetails(id));
  const before = addresses().length;
  await failNext(`/v1/contacts/${id}/address`, { lost: true });
  const address = {
    ...{ postcode: '06000', street: 'Madero', external_number: '7', colony: 'Centro' },
    ...{ internal_number: '', state: '', municipality: '', city: '', reference: '' },
  };
  expect((await dispatch(saveOrderContactAddress(id, address))).how).toBe('done');
  await dispatch(getOrderContactDetails(id));
  expect(addresses()).toHaveLength(before + 1);
  expect(addresses().at(-1)).toMatchObject(address);

  // By the time another one is saved, the order of another client is open.
  await failNext(`/v1/contacts/${id}/address`, { delay: 150 });
  const saving = dispatch(saveOrderContactAddress(id, { ...address, external_number: '8' }));
  const other = store().orders.find((order) => order.contact?.contact_id !== id)?.contact;
  await dispatch(getOrderContactDetails(other?.contact_id ?? ''));
  await saving;
  expect(store()).toMatchObject({
    orderDetailsContact: { contact_id: other?.contact_id },
    sociaStoreOrderContactLoading: 'success',
  });
});

test('tells whether there is still something to buy', async () => {
  await dispatch(fetchHasOrdersPendingItems());
  expect(store().hasPendingOrdersItems).toBe(true);
  await failNext('/v1/custom-cart/pending-items');
  await dispatch(fetchHasOrdersPendingItems());
  expect(store()).toMatchObject({
    hasPendingOrdersItems: true,
    hasPendingOrdersItemsStatus: 'failed',
  });
});
