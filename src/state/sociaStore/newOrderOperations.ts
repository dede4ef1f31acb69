import { findCustomAttribute } from '@/domain/attributes';
import type { CustomCart, CustomCartItemInput, CustomCartPaymentType } from '@/domain/clientOrders';
import type { Contact, CustomerNumber } from '@/domain/customer';
import type { ProductQuantityRow } from '@/domain/productRows';
import {
  createOrderCustomCart,
  deleteSociaStoreNewOrderCartItems,
  getSociaStoreOrderCustomCart,
  setCustomCartPaymentInfo,
  updateSociaStoreNewOrderCartItem,
} from '@/services/clientOrdersService';
import { createNewContact, getContactInfo } from '@/services/contactsService';
import { getProduct } from '@/services/productService';
import type { MultiOrderRow } from '@/state/multiOrder/multiOrderInitialState';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { SOCIA_STORE } from '@/utils/logSteps';
import { oneByOne } from '@/utils/oneByOne';
import { showToastError } from '@/utils/toast';
import { selectSociaStoreId } from './sociaStoreSelectors';
import {
  createStoreNewOrderCart,
  createStoreNewOrderCartFailed,
  createStoreNewOrderCartSuccess,
  updateNewOrderItems,
  updateNewOrderItemsFailed,
  updateNewOrderItemsSuccess,
} from './sociaStoreSlice';

/** A row of the order's form. Its index is needed where other rows were left out. */
type NewOrderRow = ProductQuantityRow & { index?: number };

interface NewOrderClient extends Pick<Contact, 'first_name' | 'last_name' | 'phone'> {
  /** Only when she wants to be reached there. */
  email?: string;
  paymentType?: CustomCartPaymentType;
}

/** A row with the SKU of its size. */
interface Wanted {
  sku: string;
  row: ProductQuantityRow;
  qty: number;
}

const NOT_LOADED =
  'Ocurrió un error al obtener los datos de la orden.\nPor favor, vuelva a intentarlo en unos instantes.';
const NOT_CREATED =
  'Ocurrió un error crear orden.\nPor favor, vuelva a intentarlo en unos instantes.';

const creations = latestOfCustomer();

/** Begins an empty order, which the member fills for a client. */
export const createCustomCartForOrder =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const isAwaited = creations.begin();
    const customerId = selectUserCustomerId(getState());
    dispatch(createStoreNewOrderCart());
    try {
      const cart = await createOrderCustomCart(customerId, selectSociaStoreId(getState()) ?? '');
      if (isAwaited()) dispatch(createStoreNewOrderCartSuccess(cart));
    } catch {
      logWarning({
        sociaStoreId: getState().user.sociaStoreId,
        customerId,
        step: SOCIA_STORE.ORDERS,
      });
      if (!isAwaited()) return;
      dispatch(createStoreNewOrderCartFailed());
      showToastError(NOT_LOADED);
    }
  };

/** The sizes that the rows ask for, each once. Throws for a product or size that wasn't found. */
const findWanted = (rows: NewOrderRow[], lookedUp: MultiOrderRow[]): Wanted[] => {
  const wanted = new Map<string, Wanted>();
  rows.forEach((row, position) => {
    const sizes = lookedUp[row.index ?? position]?.sizes ?? [];
    const isStillChoosing = !row.size && sizes.length > 0;
    if (isStillChoosing) return;
    const sku = sizes.find(({ name }) => name === row.size)?.id;
    if (!sku) throw new Error(`Size ${row.size} of product ${row.productId} was not found`);
    const qty = Number(row.quantity) + (wanted.get(sku)?.qty ?? 0);
    wanted.set(sku, { sku, row, qty });
  });
  return [...wanted.values()];
};

const describeItem = async ({ sku, row, qty }: Wanted): Promise<CustomCartItemInput> => {
  const product = await getProduct(row.productId);
  return {
    customer_price: Number(findCustomAttribute('price_customer', product)),
    base_price: Number(findCustomAttribute('price_member', product)),
    color: findCustomAttribute('color', product) ?? '',
    image_urls: product.image_urls ?? [],
    name: product.name,
    product_id: row.productId,
    qty,
    size: Number.isNaN(Number(row.size)) ? null : Number(row.size),
    size_label: row.size,
    sku,
  };
};

/** Makes the order hold what is wanted, and nothing else. */
const writeItems = async (cart: CustomCart | null, wanted: Wanted[]): Promise<CustomCart> => {
  if (!cart) throw new Error('There is no order to write to');
  const removed = cart.cart_items.filter(({ sku }) => !wanted.some((each) => each.sku === sku));
  const changed = wanted.filter(
    ({ sku, qty }) => !cart.cart_items.some((item) => item.sku === sku && item.qty === qty),
  );
  const items: CustomCartItemInput[] = [];
  for (const each of changed) items.push(await describeItem(each));

  if (removed.length > 0) {
    await deleteSociaStoreNewOrderCartItems(
      cart.cart_id,
      removed.map(({ sku }) => sku),
    );
  }
  for (const item of items) await updateSociaStoreNewOrderCartItem(cart.cart_id, item);
  return getSociaStoreOrderCustomCart(cart.cart_id);
};

const inTurn = oneByOne();

/**
 * Everything that writes the order waits for what wrote it before, so that a slow update can't undo
 * a newer one. Once the order has been placed, whatever was still waiting comes too late.
 */
const writeInTurn =
  (write: (lookedUp: MultiOrderRow[]) => AppThunk<Promise<boolean>>): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const isSameSession = watchSession();
    // As they are now: rows may be taken out of the form while this waits.
    const lookedUp = getState().multiOrder.sociaStoreNewOrderItems;
    dispatch(updateNewOrderItems());
    return inTurn(async () => {
      if (!isSameSession()) return false;
      const { cart } = getState().sociaStore.newOrder;
      if (cart?.status !== 'created') return dispatch(write(lookedUp));
      dispatch(createStoreNewOrderCartSuccess(cart));
      return true;
    });
  };

/** Brings the order in line with the form's rows, and answers whether it is. */
export const updateNewSociaStoreOrderItems = (rows: NewOrderRow[]): AppThunk<Promise<boolean>> =>
  writeInTurn((lookedUp) => updateItems(rows, lookedUp));

/** Places the order for a client. Answers whether it was. */
export const updateNewOrderCheckout = (
  client: NewOrderClient,
  rows: NewOrderRow[],
): AppThunk<Promise<boolean>> => writeInTurn((lookedUp) => placeOrder(client, rows, lookedUp));

const updateItems =
  (items: NewOrderRow[], lookedUp: MultiOrderRow[]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const selectCart = () => getState().sociaStore.newOrder.cart;
    const before = selectCart();
    try {
      const cart = await writeItems(before, findWanted(items, lookedUp));
      if (!isSameSession()) return false;
      // Another order may have been begun meanwhile.
      if (selectCart()?.cart_id === cart.cart_id) dispatch(updateNewOrderItemsSuccess(cart));
      return true;
    } catch (error) {
      logWarning({
        message: `Error updating new socia store order items: ${error}`,
        error,
        cartId: before?.cart_id,
        cartItems: before?.cart_items,
        customerId: selectUserCustomerId(getState()),
        items,
        step: SOCIA_STORE.ORDERS,
      });
      if (!isSameSession()) return false;
      dispatch(updateNewOrderItemsFailed());
      showToastError(NOT_LOADED);
      return false;
    }
  };

/** The client with this phone number, who becomes one of the member's if she isn't yet. */
const findOrCreateContact = async (
  member_id: CustomerNumber,
  { first_name, last_name, phone, email }: NewOrderClient,
): Promise<Contact> => {
  const known = await getContactInfo(member_id, phone);
  if (known) return known;
  const person = { first_name, last_name, member_id, phone, ...(email && { email }) };
  const created = await createNewContact(person);
  if (!created) throw new Error('The client could not be saved');
  return created;
};

const placeOrder =
  (
    client: NewOrderClient,
    rows: NewOrderRow[],
    lookedUp: MultiOrderRow[],
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const customerId = selectUserCustomerId(getState());
    const selectCartId = () => getState().sociaStore.newOrder.cart?.cart_id ?? '';
    const cartId = selectCartId();
    // She may have left this order and begun another one meanwhile.
    const isAwaited = () => isSameSession() && selectCartId() === cartId;
    try {
      if (!(await dispatch(updateItems(rows, lookedUp)))) {
        throw new Error(
          'There is a problem validating products before set the checkout information',
        );
      }
      if (!isSameSession()) return false;
      dispatch(createStoreNewOrderCart());
      const { contact_id } = await findOrCreateContact(customerId, client);
      const type = client.paymentType ?? 'cash';
      const order = await setCustomCartPaymentInfo(cartId, {
        checkout_type: type,
        delivery: { type: 'member_delivery' },
        payment: { type },
        contact_id,
        customer_notes: '',
      });
      if (isAwaited()) dispatch(createStoreNewOrderCartSuccess(order));
      return true;
    } catch (error) {
      logWarning({
        message: `Error updating new order checkout info: ${error}`,
        sociaStoreId: getState().user.sociaStoreId,
        customerId,
        cartId,
        itemsToUpdate: rows,
        values: client,
        step: SOCIA_STORE.ORDERS,
      });
      if (!isSameSession()) return false;
      if (isAwaited()) dispatch(createStoreNewOrderCartFailed());
      showToastError(NOT_CREATED);
      return false;
    }
  };
