import {
  type ContactAddress,
  type CustomCart,
  type CustomCartItemChange,
  type CustomCartItemStatus,
  type CustomCartPayment,
  hasProducts,
} from '@/domain/clientOrders';
import { tellName } from '@/domain/clients';
import { isSameContactAddress } from '@/domain/contactAddresses';
import type { Contact } from '@/domain/customer';
import { toCents } from '@/domain/prices';
import {
  deleteSociaStoreOrderCart,
  getHasPendingOrdersItems,
  getSociaStoreOrderCustomCart,
  getSociaStoreOrders,
  type OrderListOptions,
  patchCartPayment,
  reopenCartPayment,
  updateSociaStoreOrderCartItem,
} from '@/services/clientOrdersService';
import { getSociaStoreOrderClientInfo, updateContactAddress } from '@/services/contactsService';
import { isMissing } from '@/services/request';
import { change, load, type Outcome } from '@/state/operations';
import { newContactAddress } from '@/state/shippingAddresses/newContactAddress';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { type LogContext, logWarning } from '@/utils/logger';
import { SOCIA_STORE } from '@/utils/logSteps';
import * as slice from './sociaStoreSlice';

type CartId = CustomCart['cart_id'];
type PaymentId = CustomCartPayment['id'];
type ContactId = Contact['contact_id'];

const LIST_NOT_LOADED =
  'Ocurrió un error al obtener la información de las ordenes.\nPor favor, vuelva a intentarlo mas tarde.';
const ORDER_NOT_LOADED =
  'Ocurrió un error al obtener los datos de la orden.\nPor favor, vuelva a intentarlo en unos instantes.';
const ORDER_NOT_UPDATED =
  'Ocurrió un error al actualizar los datos de la orden.\nPor favor, vuelva a intentarlo en unos instantes.';

/** What changes an order, or reads it, waits for its turn: the last answer is the newest. */
const recordOf = (cartId: CartId) => `client order ${cartId}`;

const pendingItems = latestOfCustomer();

export const fetchHasOrdersPendingItems = () =>
  load(pendingItems, {
    begin: slice.fetchingHasPendingOrdersItems,
    read: (state) => getHasPendingOrdersItems(selectUserCustomerId(state)),
    done: slice.fetchingHasPendingOrdersItemsSuccess,
    fail: () => slice.fetchingHasPendingOrdersItemsFailed(),
  });

/** An order that was begun and left has no client, or nothing to buy. */
const isPlaced = ({ cart_items, contact, selected_payment_option }: CustomCart): boolean =>
  Boolean(contact && selected_payment_option && cart_items && hasProducts({ cart_items }));

const readPage = (options: OrderListOptions, page: number) => async (state: RootState) => {
  const found = await getSociaStoreOrders(selectUserCustomerId(state), page, options);
  return {
    ...found,
    custom_carts: found.custom_carts.filter(isPlaced),
    // From here on the number of the last page; they count from 0.
    total_pages: Math.max(0, found.total_pages - 1),
  };
};

const lists = latestOfCustomer();

/** Loads the list anew. */
export const fetchSociaStoreOrders = (options: OrderListOptions, page = 0) =>
  load(lists, {
    begin: slice.fetchingSociaStoreOrders,
    read: readPage(options, page),
    done: slice.fetchingSociaStoreOrdersSuccess,
    fail: () => slice.fetchingSociaStoreOrdersFailed(),
    failure: LIST_NOT_LOADED,
  });

const refreshes = latestOfCustomer();

/** Reads the beginning of the list again; what was loaded below stays, and so does her place in it. */
export const refreshSociaStoreOrders = (options: OrderListOptions) =>
  load(
    {
      begin: () => {
        const isSameList = lists.watch();
        const isLatest = refreshes.begin();
        return () => isSameList() && isLatest();
      },
    },
    {
      read: readPage(options, 0),
      done: (found) => slice.refreshedSociaStoreOrders({ ...found, status: options.filter }),
    },
  );

/** Appends a further page. One that comes after the list was loaded anew belongs to the old list. */
export const fetchSociaStoreMoreOrders = (options: OrderListOptions, page = 1) =>
  load(
    { begin: lists.watch },
    {
      begin: slice.fetchingSociaStoreMoreOrders,
      read: readPage(options, page),
      done: ({ custom_carts }) => slice.fetchingSociaStoreMoreOrdersSuccess(custom_carts),
      fail: () => slice.fetchingSociaStoreMoreOrdersFailed(),
      failure: LIST_NOT_LOADED,
    },
  );

/** A client may have several. */
const nameOrder =
  (cartId: CartId) =>
  ({ sociaStore: { orderDetails, orders } }: RootState) => {
    const order = [orderDetails, ...orders].find((known) => known?.cart_id === cartId);
    return order?.contact && `${tellName(order.contact)}, orden ${order.order_id}`;
  };

const acceptMissing = (error: unknown) => {
  if (isMissing(error)) return null;
  throw error;
};

export const deleteCustomCartOrder = (cartId: CartId) =>
  change<unknown>({
    record: recordOf(cartId),
    findSubject: nameOrder(cartId),
    send: () => deleteSociaStoreOrderCart(cartId),
    lookUp: () => getSociaStoreOrderCustomCart(cartId).then(() => undefined, acceptMissing),
    done: () => {
      // It may have been read with this one still in it.
      refreshes.cancel();
      return slice.clearSociaStoreOrder(cartId);
    },
    success: '¡Orden eliminada con éxito!',
    fail: (error) =>
      logWarning({
        messsage: `Error deleting cart order: ${error}`,
        cartId,
        step: SOCIA_STORE.ORDERS,
      }),
    failure:
      'Ocurrió un error al intentar borrar la orden seleccionada.\nPor favor, vuelva a intentarlo en unos instantes.',
  });

const describeMember = ({ user }: RootState): LogContext => ({
  sociaStoreId: user.sociaStoreId,
  customerId: user.customerId,
});

const openings = latestOfCustomer();

/** Opens an order. From now on only answers about this one are shown. */
export const getOrderDetails = (cartId: CartId) =>
  load(openings, {
    record: recordOf(cartId),
    begin: () => slice.fetchOrderDetails(cartId),
    read: () => getSociaStoreOrderCustomCart(cartId),
    done: slice.fetchOrderDetailsSuccess,
    fail: (error) => (dispatch, getState) => {
      logWarning({
        messsage: `Error getting socia store order details: ${error}`,
        ...describeMember(getState()),
        cartId,
        step: SOCIA_STORE.ORDERS,
      });
      dispatch(slice.fetchOrderDetailsFailed(cartId));
    },
    failure: ORDER_NOT_LOADED,
  });

const clients = latestOfCustomer();

export const getOrderContactDetails = (contactId: ContactId) =>
  load(clients, {
    begin: () => slice.fetchContactDetails(contactId),
    read: (state) => getSociaStoreOrderClientInfo(contactId, selectUserCustomerId(state)),
    done: slice.fetchContactDetailsSuccess,
    fail: (error) => (dispatch, getState) => {
      logWarning({
        messsage: `Error getting socia store order contact details: ${error}`,
        contactId,
        customerId: selectUserCustomerId(getState()),
        step: SOCIA_STORE.ORDERS,
      });
      dispatch(slice.fetchContactDetailsFailed());
    },
    failure: ORDER_NOT_LOADED,
  });

/** Adds an address to a client, or changes the one with its `id`. While she is on screen, she is read anew. */
export const saveOrderContactAddress = (contactId: ContactId, address: ContactAddress) => {
  const { id } = address;
  let adding: ReturnType<typeof newContactAddress> | undefined;
  return change<unknown>({
    record: `client ${contactId}`,
    isShown: ({ sociaStore }) => sociaStore.openContactId === contactId,
    send: (state) => {
      if (id !== undefined) return updateContactAddress(contactId, { ...address, id });
      adding = newContactAddress(contactId, selectUserCustomerId(state), address);
      return adding.add();
    },
    lookUp: async (state) => {
      if (adding) return adding.settle();
      const client = await getSociaStoreOrderClientInfo(contactId, selectUserCustomerId(state));
      return client.addresses?.find((saved) => isSameContactAddress(address, saved));
    },
    done: () => (dispatch) => void dispatch(getOrderContactDetails(contactId)),
    failure: 'Se produjo un error con la dirección seleccionada. Vuelva a intentarlo.',
  });
};

interface OrderChange {
  cartId: CartId;
  send: () => Promise<CustomCart>;
  /** Whether the order is as the change would have left it, for when its answer got lost. */
  isMade: (order: CustomCart) => boolean;
  success: string;
  log: LogContext & { messsage: string };
}

const itemActions = {
  begin: slice.updatingSociaStoreOrderItems,
  done: slice.updatingSociaStoreOrderItemsSuccess,
  fail: slice.updatingSociaStoreOrderItemsFailed,
};
const paymentActions = {
  begin: slice.updatingSociaStoreOrderPayment,
  done: slice.updatingSociaStoreOrderPaymentSuccess,
  fail: slice.updatingSociaStoreOrderPaymentFailed,
};

/** Every change is answered with the whole order. */
const changeOrder = (
  actions: typeof itemActions | typeof paymentActions,
  { cartId, send, isMade, success, log }: OrderChange,
) =>
  change({
    record: recordOf(cartId),
    findSubject: nameOrder(cartId),
    begin: () => actions.begin(cartId),
    send,
    lookUp: async () => {
      const order = await getSociaStoreOrderCustomCart(cartId);
      return isMade(order) ? order : undefined;
    },
    done: actions.done,
    success,
    fail: (error) => (dispatch, getState) => {
      logWarning({
        ...describeMember(getState()),
        ...log,
        messsage: `${log.messsage}: ${error}`,
      });
      dispatch(actions.fail(cartId));
    },
    failure: ORDER_NOT_UPDATED,
  });

const describeChange = (status: CustomCartItemStatus, single: boolean): string => {
  if (single) return 'Producto actualizado';
  if (status === 'canceled') return 'Productos eliminados';
  return status === 'purchased'
    ? 'Productos marcados como comprados'
    : 'Productos marcados por comprar';
};

/** Each change has its own status; the other one only chooses what she reads. */
export const updatingOrderItems = (
  cartId: CartId,
  itemsToUpdate: CustomCartItemChange[],
  status: CustomCartItemStatus,
  single = false,
) =>
  changeOrder(itemActions, {
    cartId,
    send: () => updateSociaStoreOrderCartItem(cartId, itemsToUpdate),
    isMade: ({ cart_items }) =>
      itemsToUpdate.every((wanted) => {
        const item = cart_items.find(({ sku }) => sku === wanted.sku);
        if (wanted.status === 'canceled') return !item || item.status === 'canceled';
        return item?.status === wanted.status && item.qty === wanted.qty;
      }),
    success: `¡${describeChange(status, single)} con éxito!`,
    log: {
      messsage: 'Error updating socia store order items',
      cartId,
      itemsToUpdate,
      step: SOCIA_STORE.ORDERS,
    },
  });

/** The payments are those of the open order. */
const changePayment =
  (
    payment: { paymentId: PaymentId; amount?: number; date?: string },
    step: string,
    send: () => Promise<CustomCart>,
    isMade: (payment: CustomCartPayment) => boolean,
  ): AppThunk<Promise<Outcome<CustomCart>>> =>
  (dispatch, getState) =>
    dispatch(
      changeOrder(paymentActions, {
        cartId: getState().sociaStore.openOrderId ?? '',
        send,
        isMade: ({ selected_payment_option }) =>
          selected_payment_option?.payment_detail.payments.some(
            (saved) => saved.id === payment.paymentId && isMade(saved),
          ) ?? false,
        success: '¡Pago actualizado con éxito!',
        log: { messsage: 'Error updating socia store order payments', ...payment, step },
      }),
    );

/** Marks a payment as received, or corrects one that was. */
export const updateCartPayment = (payment: {
  paymentId: PaymentId;
  amount?: number;
  /** ISO 8601. */
  date?: string;
}) => {
  const { paymentId, amount, date } = payment;
  return changePayment(
    payment,
    SOCIA_STORE.MARK_PAYMENT_AS_PAID,
    () => patchCartPayment(paymentId, amount, date),
    (saved) =>
      saved.status === 'paid' &&
      (amount === undefined || toCents(saved.amount) === toCents(amount)) &&
      (!date || (saved.date !== undefined && Date.parse(saved.date) === Date.parse(date))),
  );
};

export const markCartPaymentAsOpen = (payment: { paymentId: PaymentId }) =>
  changePayment(
    payment,
    SOCIA_STORE.MARK_PAYMENT_AS_OPEN,
    () => reopenCartPayment(payment.paymentId),
    ({ status }) => status !== 'paid',
  );
