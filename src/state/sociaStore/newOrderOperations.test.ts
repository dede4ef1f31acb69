/*
 * Runs the thunks that fill and place a client's order on the real store, then compares the cart,
 * the outcomes and the toasts with what is expected. Before each test the setup signs in, begins a
 * cart and looks up the sizes of two products for rows 0 and 1, where the thunks find them again
 * by position or index. Tests arm failures for coming requests by path, dispatch an update or a
 * checkout, and read the cart from state. Store and module state outlive a test, so changed
 * margins are put back within it.
 */
import { remoteConfigs } from '@/config/remoteConfig';
import { getSociaStoreOrders } from '@/services/clientOrdersService';
import { getSociaStoreContacts } from '@/services/contactsService';
import { failNext, goOfflineAfter } from '@/services/signInForTests';
import { getSociaStoreNewOrderProductsSizes } from '@/state/multiOrder/multiOrderOperations';
import { sociaStoreNewOrderItemRemove } from '@/state/multiOrder/multiOrderSlice';
import { sendNewMargins } from '@/state/myMargins/myMarginsOperations';
import { stateStore } from '@/state/store';
import { createNewContactThunk, getContactsThunk } from '@/state/user/contactsOperations';
import { signInForTests } from '@/state/user/signInForTests';
import { setSelectedStore } from '@/state/user/userSlice';
import { DAY_MS } from '@/utils/dates';
import { showToast, showToastError, showToastSuccess } from '@/utils/toast';
import {
  createCustomCartForOrder,
  updateNewOrderCheckout,
  updateNewSociaStoreOrderItems,
} from './newOrderOperations';
import { fetchCustomStoreData } from './sociaStoreOperations';
import { clearNewOrderInfo } from './sociaStoreSlice';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const newOrder = () => getState().sociaStore.newOrder;
const pieces = () => newOrder().cart?.cart_items.map(({ sku, qty }) => [sku, qty]);
/**
 * Keeps the text before the first full stop, so the constants below hold just the opening sentence
 * of each message.
 */
const errors = () => jest.mocked(showToastError).mock.calls.map(([text]) => text?.split('.')[0]);
/**
 * Worked out at each call, because the id changes with every cart; a cart must exist before a
 * failure is armed with it.
 */
const itemsPath = () => `/v1/custom-cart/${newOrder().cart?.cart_id}/items`;

const NOT_LOADED = 'Ocurrió un error al obtener los datos de la orden';
const NOT_CREATED = 'Ocurrió un error crear orden';
const MAYBE_PLACED = 'No sabemos si el pedido se registró';

const shoe = { productId: '412306', size: '23.5', quantity: '1' };
const other = { productId: '412343', size: '24', quantity: '2' };
const ana: Parameters<typeof updateNewOrderCheckout>[0] = {
  first_name: 'Ana',
  last_name: 'Luz',
  phone: '525512345678',
};

/**
 * Rows are laid over the shoe: {} means one pair of it, and { quantity: '3' } changes the amount
 * alone.
 */
const update = (rows: object[]) =>
  dispatch(updateNewSociaStoreOrderItems(rows.map((row) => ({ ...shoe, ...row }))));

// The order matters: opening a cart reads the customer and store ids from state, so the sign-in
// and the store's data come first.
beforeEach(async () => {
  jest.clearAllMocks();
  await signInForTests();
  dispatch(setSelectedStore(5));
  await dispatch(fetchCustomStoreData());
  await dispatch(createCustomCartForOrder());
  // The second argument is the form row. A row without an index is matched by its position, so the
  // shoe has to come first and the other product second.
  await dispatch(getSociaStoreNewOrderProductsSizes(shoe.productId, 0, false));
  await dispatch(getSociaStoreNewOrderProductsSizes(other.productId, 1, false));
});

/**
 * Without arguments it registers both products, whatever the cart held before: the checkout first
 * writes the rows into the order, then places it.
 */
const register = (rows: object[] = [shoe, other], client = ana) =>
  dispatch(
    updateNewOrderCheckout(
      { ...client, paymentType: 'installments' },
      rows.map((row) => ({ ...shoe, ...row })),
    ),
  );
const cartPath = () => `/v1/custom-cart/${newOrder().cart?.cart_id}`;
/** How many orders of hers the backend has. */
const countOrders = async () =>
  (await getSociaStoreOrders('100001', 0, { search: 'Ana Luz' })).custom_carts.length;

// The first one: after each reset, the sandbox's orders have the same ids.
test('takes its first products where nobody may look at it as long as it is empty', async () => {
  // Kept before the spy is set, or the replacement would end up calling itself.
  const network = globalThis.fetch;
  let isEmpty = true;
  const strict = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    // Stays false from the first PUT on. Until then a request for the cart itself gets a 500,
    // while its /items path ends differently and passes.
    isEmpty &&= options?.method !== 'PUT';
    const isRefused = isEmpty && String(url).endsWith(cartPath());
    return isRefused ? new Response('{}', { status: 500 }) : network(url, options);
  });
  await update([{}]);
  strict.mockRestore();
  // No error means that the cart wasn't read before its first write: writeItems skips that read
  // while pricedOn has no entry for the cart.
  expect([errors(), pieces()?.length]).toEqual([[], 1]);
});

test('holds what the rows say, and writes only what has changed', async () => {
  expect(await update([shoe, other])).toMatchObject({ how: 'done' });
  expect(pieces()).toEqual([
    ['41230647', 1],
    ['41234348', 2],
  ]);
  expect(newOrder().cart?.payment_options?.map(({ type }) => type)).toEqual([
    'cash',
    'installments',
  ]);

  await failNext(itemsPath(), { status: 500, times: 1 });
  // Same rows on the same terms: nothing is written, so the armed 500 is still there for the next
  // update, which has to write quantity 3.
  expect((await update([shoe, other])).how).toBe('done');
  expect((await update([{ quantity: '3' }, other])).how).toBe('failed');
  expect(errors()).toEqual([NOT_LOADED]);

  // Alone in the list, this row has position 0, where the shoe's sizes are. Its index 1 leads to
  // the right ones, and the shoe is deleted from the order.
  expect((await update([{ ...other, quantity: '5', index: 1 }])).how).toBe('done');
  expect(pieces()).toEqual([['41234348', 5]]);
});

test('asks and pays for each size what that size costs', async () => {
  const dearest = { productId: '424886', size: '30', quantity: '1' };
  await dispatch(getSociaStoreNewOrderProductsSizes(dearest.productId, 0, false));
  await update([dearest]);
  // Both prices belong to size 30. The product's own attributes hold the cheapest size's price and
  // are just the fallback.
  expect(newOrder().cart?.cart_items).toMatchObject([{ base_price: 1009, price: 1315 }]);
});

test('asks what the product costs in her store, as its page does', async () => {
  const factor = { store_id: 5, tax_percent_multiplier: 1.08 };
  jest.spyOn(remoteConfigs, 'storesTaxesRatio').mockReturnValue([factor]);
  await update([shoe]);
  jest.restoreAllMocks();
  // 749 × 1.08 = 808.92: the store's factor is applied before the price is sent, and the cents are
  // kept.
  expect(newOrder().cart?.cart_items).toMatchObject([{ base_price: 808.92, price: 1055 }]);
});

test('asks for a promoted product what its page tells her to ask', async () => {
  const boot = { productId: '421815', size: '24', quantity: '1' };
  await dispatch(getSociaStoreNewOrderProductsSizes(boot.productId, 0, false));
  await update([boot]);
  expect(newOrder().cart?.cart_items).toMatchObject([{ base_price: 584, price: 760 }]);

  // At suggested prices: what everybody pays, and not the 999 of other days, is where they begin.
  await dispatch(sendNewMargins({ cv_suggested_margin: true }));
  await update([{ ...boot, quantity: '2' }]);
  await dispatch(sendNewMargins({ cv_suggested_margin: false }));
  // The margins are back by now, yet 701 remains: a line keeps its price until it is written
  // again.
  expect(newOrder().cart?.cart_items).toMatchObject([{ base_price: 584, price: 701 }]);
});

test('asks the next day what the product costs then, since a promotion may have ended', async () => {
  const boot = { productId: '421815', size: '24', quantity: '1' };
  await dispatch(getSociaStoreNewOrderProductsSizes(boot.productId, 0, false));
  await update([boot]);
  const later = Date.now() + 60 * DAY_MS;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  // The rows are the same, so only the day within the terms differs. That alone has all lines
  // priced and written again, from 584 to 779.
  await update([boot]);
  jest.restoreAllMocks();
  expect(newOrder().cart?.cart_items).toMatchObject([{ base_price: 779, price: 1015 }]);
});

test('asks what her margins make of it now, also for products that were in the order before', async () => {
  await update([shoe]);
  expect(newOrder().cart?.cart_items).toMatchObject([{ price: 975 }]);
  await dispatch(sendNewMargins({ earnings_margin: '20' }));
  await update([shoe]);
  await dispatch(sendNewMargins({ earnings_margin: '30' }));
  expect(newOrder().cart?.cart_items).toMatchObject([{ price: 899 }]);
});

test('asks one margin’s prices for all, also after she has gone back to it from a change that broke off', async () => {
  const prices = () => newOrder().cart?.cart_items.map(({ price }) => price);
  await dispatch(sendNewMargins({ earnings_margin: '30' }));
  await update([shoe, other]);
  await dispatch(sendNewMargins({ earnings_margin: '20' }));
  // The connection breaks between the two lines, leaving one at the 20 % price and one at the 30 %
  // price. writeItems has blanked the remembered terms before writing; otherwise the return to 30
  // % would match them, the quantities would look right, and the mixture would stay.
  const comeBack = goOfflineAfter('/items');
  expect((await update([shoe, other])).how).toBe('failed');
  comeBack();
  await dispatch(sendNewMargins({ earnings_margin: '30' }));
  await update([shoe, other]);
  expect(prices()).toEqual([975, 975]);
});

test('adds up rows of one size, and takes no size of an earlier number', async () => {
  await dispatch(getSociaStoreNewOrderProductsSizes(shoe.productId, 1, false));
  expect((await update([shoe, { quantity: '2' }])).how).toBe('done');
  // 1 + 2 = 3: both rows lead to one SKU, and findWanted sums them into a single line.
  expect(pieces()).toEqual([['41230647', 3]]);
  // Row 0 still has the sizes of 412306, of which 41230 is just the beginning. The lookup throws
  // before anything is written, so the 3 pieces stay.
  expect((await update([{ productId: '41230' }])).how).toBe('failed');
  expect(pieces()).toEqual([['41230647', 3]]);
});

test('a slow update does not undo the one after it, nor follow rows that have moved', async () => {
  await failNext('/v1/products-full/412306', { delay: 150 });
  const slow = update([{ quantity: '1' }, other]);
  const last = update([{ quantity: '4' }, other]);
  // Moves the other product's sizes up to row 0 while both updates wait. They still find the shoe,
  // since each took hold of the looked-up list when it was dispatched.
  dispatch(sociaStoreNewOrderItemRemove({ index: 0 }));
  expect((await Promise.all([slow, last])).map(({ how }) => how)).toEqual(['done', 'done']);
  expect(pieces()).toEqual([
    ['41230647', 4],
    ['41234348', 2],
  ]);
});

test('an order that could not be begun is begun with its first products', async () => {
  await failNext('/v1/custom-cart', { method: 'POST', status: 500 });
  // Not awaited, so the update is dispatched while the opening is still failing. It belongs to the
  // same draft, finds no cart and opens one itself; the single error comes from the opening.
  void dispatch(createCustomCartForOrder());
  expect((await update([shoe])).how).toBe('done');
  expect(pieces()).toEqual([['41230647', 1]]);
  expect(errors()).toEqual([NOT_LOADED]);
});

test('what is still on its way when she leaves stays out of the next order', async () => {
  await failNext('/v1/products-full/412306', { delay: 200 });
  // The first may already be under way and then writes to its own cart. One whose turn comes after
  // she has left sees another draft and answers null.
  const left = [update([shoe]), update([shoe, other])];
  dispatch(clearNewOrderInfo());
  await dispatch(createCustomCartForOrder());
  await Promise.all(left);
  expect(pieces()).toEqual([]);
});

test('is placed once for a new client, who is known the next time', async () => {
  const before = await countOrders();
  await update([shoe]);
  // A second tap, and a change that was still waiting, come too late.
  await Promise.all([register(), register(), update([{ quantity: '9' }])]);
  const { cart } = newOrder();
  // The second product comes from the registration's rows. Quantity 9 isn't written, because
  // writeItems returns a placed order as it is.
  expect(pieces()).toEqual([
    ['41230647', 1],
    ['41234348', 2],
  ]);
  expect(cart).toMatchObject({ status: 'created', contact: { first_name: 'Ana', email: '' } });
  expect(cart?.selected_payment_option?.type).toBe('installments');
  expect(await countOrders()).toBe(before + 1);

  await dispatch(createCustomCartForOrder());
  expect(showToast).not.toHaveBeenCalled();
  await register([shoe], { ...ana, first_name: 'Anita' });
  // The number is known, so the order goes to the contact saved before, and the typed "Anita"
  // merely causes the notice.
  expect(newOrder().cart?.contact).toEqual(cart?.contact);
  expect(jest.mocked(showToast).mock.calls[0]?.[0].text1).toBe(
    'El número es de Ana Luz: el pedido quedó a su nombre.',
  );
});

test('goes to the client whom she chose, whose number she corrects, though another one has it', async () => {
  await dispatch(createNewContactThunk(ana));
  // The choice is looked up among the contacts in state, so the list is loaded again after Ana was
  // added.
  await dispatch(getContactsThunk());
  const { contacts } = getState().user;
  const mary = contacts.find(({ last_name }) => !last_name);
  const chosen = { contact_id: String(mary?.contact_id), first_name: 'Tía Mary', last_name: '' };
  await update([shoe]);
  // The chosen id is tried before the number: Mary's number is corrected and she is used, although
  // Ana has the same one. The count below shows that nobody was added.
  await register([shoe], { ...chosen, phone: ana.phone });
  expect(newOrder().cart?.contact).toMatchObject({ first_name: 'Tía Mary', phone: '5512345678' });
  expect(await getSociaStoreContacts('100001')).toHaveLength(contacts.length);
  expect(showToast).not.toHaveBeenCalled();
});

test('goes to her who has exactly the name that is typed, where several have the number', async () => {
  for (const first_name of ['Daniel A.', 'Daniela', 'Dani']) {
    await dispatch(createNewContactThunk({ ...ana, first_name }));
  }
  await dispatch(getContactsThunk());
  await update([shoe]);
  // Names are compared by key, so lower case still matches, while "Dani" and "Daniel A." don't.
  // This comes before the lookup by number, which can't tell the three apart.
  await register([shoe], { ...ana, first_name: 'daniela' });
  expect(newOrder().cart?.contact).toMatchObject({ first_name: 'Daniela' });
  expect(showToast).not.toHaveBeenCalled();
});

test('one lost answer, of several for each line, keeps no order from being written', async () => {
  await failNext('/v1/products-full/*', { drop: true });
  // The write may have been carried out although its answer is lost. Sending it again must leave
  // quantities 1 and 2, not double them.
  await failNext(itemsPath(), { method: 'PUT', lost: true });
  await failNext(cartPath(), { method: 'GET', drop: true });
  expect((await update([shoe, other])).how).toBe('done');
  expect(pieces()).toEqual([
    ['41230647', 1],
    ['41234348', 2],
  ]);
});

test('a product that was removed after a write got lost halfway is not in the order', async () => {
  await update([shoe]);
  await failNext(itemsPath(), { method: 'PUT', lost: true, times: 2 });
  expect((await update([shoe, other])).how).toBe('failed');
  dispatch(sociaStoreNewOrderItemRemove({ index: 1 }));
  // State never learned of the second product, but the server may hold it. The registration reads
  // the order from the server first, and so finds and deletes that line.
  expect((await register([shoe])).how).toBe('done');
  expect(pieces()).toEqual([['41230647', 1]]);
});

/** It is placed, but nobody hears of it. */
const loseCheckout = async () => {
  await failNext(`${cartPath()}/checkout`, { lost: true });
  // It is read before the checkout, and then looked up.
  await failNext(cartPath(), { method: 'GET', delay: 1 });
  // Failures are used up in order: the first GET is merely delayed, the second fails. This needs
  // an order that already holds the rows, since writing them would add a read and the 500 would
  // strike before the checkout.
  await failNext(cartPath(), { method: 'GET', status: 500 });
};

test.each([
  ['its answer is lost', false, 'done', []],
  ['nobody can tell for a while', true, 'unknown', [MAYBE_PLACED]],
])('is placed once although %s', async (_case, isUnreadable, how, told) => {
  const before = await countOrders();
  await update([shoe, other]);
  await (isUnreadable ? loseCheckout() : failNext(`${cartPath()}/checkout`, { lost: true }));
  expect((await register()).how).toBe(how);
  expect(errors()).toEqual(told);
  // The second try reads the order, finds it created and returns it without another checkout, so
  // the count rises by one.
  expect((await register()).how).toBe('done');
  expect(newOrder().cart?.status).toBe('created');
  expect(await countOrders()).toBe(before + 1);
});

test('an order that never left the phone for want of a signal has failed, and can be kept for later', async () => {
  await update([shoe]);
  // Enough drops to outlast repeated tries. Reading the order fails before the checkout is sent,
  // so mayBePlaced stays false and the outcome is "failed", not "unknown".
  await failNext(cartPath(), { drop: true, times: 20 });
  expect((await register([shoe])).how).toBe('failed');
  expect(getState().sociaStore.lastPlacedOrder).not.toBe(newOrder().cart?.cart_id);
});

test('who has left an order of which nobody heard is not told to register it again', async () => {
  await update([shoe]);
  await loseCheckout();
  const placing = register([shoe]);
  dispatch(clearNewOrderInfo());
  expect((await placing).how).toBe('unknown');
  // The message about registering again would be of no use here, as the form is gone.
  expect(errors()).toEqual(['Parece que no tienes internet']);
});

test('an order whose answer comes after she has left is told, and the list learns of it', async () => {
  await update([shoe]);
  const { cart } = newOrder();
  const placing = register([shoe]);
  dispatch(clearNewOrderInfo());
  await placing;
  // Shown just when the form was left; while it is open, the placed order itself appears there.
  expect(showToastSuccess).toHaveBeenCalledWith('Pedido registrado con éxito.');
  expect(getState().sociaStore).toMatchObject({
    lastPlacedOrder: cart?.cart_id,
    newOrder: { cart: null },
  });
});

test.each([
  ['a product was not found', { size: '99' }, ''],
  ['nobody can say whether the client is known', {}, '/v1/contacts'],
])('is not placed when %s', async (_case, row, failing) => {
  await update([shoe]);
  if (failing) await failNext(failing, { method: 'GET', status: 500 });
  const clients = await getSociaStoreContacts('100001');
  await register([row]);
  // Both cases throw before the payment is sent: the size when the rows are matched, the client
  // when the number is looked up. The cart stays a draft, and no contact is created on a guess.
  expect(newOrder()).toMatchObject({ loading: 'failed', cart: { status: 'draft' } });
  expect(errors()).toEqual([NOT_CREATED]);
  expect(await getSociaStoreContacts('100001')).toEqual(clients);
});
