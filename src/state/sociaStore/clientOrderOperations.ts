import type {
  CustomCart,
  CustomCartItemChange,
  CustomCartItemStatus,
  CustomCartPayment,
} from '@/domain/clientOrders';
import type { Contact } from '@/domain/customer';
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
import { getSociaStoreOrderClientInfo } from '@/services/contactsService';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { type LogRecord, logWarning } from '@/utils/logger';
import { SOCIA_STORE } from '@/utils/logSteps';
import { showToastError, showToastSuccess } from '@/utils/toast';
import {
  clearSociaStoreOrder,
  fetchContactDetails,
  fetchContactDetailsFailed,
  fetchContactDetailsSuccess,
  fetchingHasPendingOrdersItems,
  fetchingHasPendingOrdersItemsFailed,
  fetchingHasPendingOrdersItemsSuccess,
  fetchingSociaStoreMoreOrders,
  fetchingSociaStoreMoreOrdersFailed,
  fetchingSociaStoreMoreOrdersSuccess,
  fetchingSociaStoreOrders,
  fetchingSociaStoreOrdersFailed,
  fetchingSociaStoreOrdersSuccess,
  fetchOrderDetails,
  fetchOrderDetailsFailed,
  fetchOrderDetailsSuccess,
  updatingSociaStoreOrderItems,
  updatingSociaStoreOrderItemsFailed,
  updatingSociaStoreOrderItemsSuccess,
  updatingSociaStoreOrderPayment,
  updatingSociaStoreOrderPaymentFailed,
  updatingSociaStoreOrderPaymentSuccess,
} from './sociaStoreSlice';

type CartId = CustomCart['cart_id'];
type PaymentId = CustomCartPayment['id'];

const LIST_NOT_LOADED =
  'Ocurrió un error al obtener la información de las ordenes.\nPor favor, vuelva a intentarlo mas tarde.';
const ORDER_NOT_LOADED =
  'Ocurrió un error al obtener los datos de la orden.\nPor favor, vuelva a intentarlo en unos instantes.';
const ORDER_NOT_UPDATED =
  'Ocurrió un error al actualizar los datos de la orden.\nPor favor, vuelva a intentarlo en unos instantes.';

const lists = latestOfCustomer();
const details = latestOfCustomer();
const clients = latestOfCustomer();

export const fetchHasOrdersPendingItems =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const isSameSession = watchSession();
    dispatch(fetchingHasPendingOrdersItems());
    try {
      const answer = await getHasPendingOrdersItems(selectUserCustomerId(getState()));
      if (isSameSession()) dispatch(fetchingHasPendingOrdersItemsSuccess(answer));
    } catch {
      if (isSameSession()) dispatch(fetchingHasPendingOrdersItemsFailed());
    }
  };

/** An order that was begun and left has no client, or nothing to buy. */
const isPlaced = ({ cart_items, contact, selected_payment_option }: CustomCart): boolean =>
  Boolean(cart_items?.length && contact && selected_payment_option);

/** Loads the list anew. */
export const fetchSociaStoreOrders =
  (options: OrderListOptions, page = 0): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = lists.begin();
    dispatch(fetchingSociaStoreOrders());
    try {
      const found = await getSociaStoreOrders(selectUserCustomerId(getState()), page, options);
      if (!isAwaited()) return;
      dispatch(
        fetchingSociaStoreOrdersSuccess({
          custom_carts: found.custom_carts.filter(isPlaced),
          total_count: found.total_count,
          total_pages: Math.max(0, found.total_pages - 1),
        }),
      );
    } catch {
      if (!isAwaited()) return;
      dispatch(fetchingSociaStoreOrdersFailed());
      showToastError(LIST_NOT_LOADED);
    }
  };

/** Appends a further page. One that comes after the list was loaded anew belongs to the old list. */
export const fetchSociaStoreMoreOrders =
  (options: OrderListOptions, page = 1): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameList = lists.watch();
    const isSameSession = watchSession();
    dispatch(fetchingSociaStoreMoreOrders());
    try {
      const found = await getSociaStoreOrders(selectUserCustomerId(getState()), page, options);
      if (!isSameSession()) return;
      const orders = isSameList() ? found.custom_carts.filter(isPlaced) : [];
      dispatch(fetchingSociaStoreMoreOrdersSuccess(orders));
    } catch {
      if (!isSameSession()) return;
      dispatch(fetchingSociaStoreMoreOrdersFailed());
      showToastError(LIST_NOT_LOADED);
    }
  };

export const deleteCustomCartOrder =
  (cartId: CartId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    try {
      await deleteSociaStoreOrderCart(cartId);
      if (!isSameSession()) return;
      showToastSuccess('¡Orden eliminada con éxito!');
      dispatch(clearSociaStoreOrder(cartId));
    } catch (error) {
      logWarning({
        message: `Error deleting cart order: ${error}`,
        cartId,
        step: SOCIA_STORE.ORDERS,
      });
      if (!isSameSession()) return;
      showToastError(
        'Ocurrió un error al intentar borrar la orden seleccionada.\nPor favor, vuelva a intentarlo en unos instantes.',
      );
    }
  };

const describeMember = ({ user }: RootState): LogRecord => ({
  sociaStoreId: user.sociaStoreId,
  customerId: user.customerId,
});

export const getOrderDetails =
  (cartId: CartId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = details.begin();
    dispatch(fetchOrderDetails());
    try {
      const order = await getSociaStoreOrderCustomCart(cartId);
      if (isAwaited()) dispatch(fetchOrderDetailsSuccess(order));
    } catch (error) {
      logWarning({
        message: `Error getting socia store order details: ${error}`,
        ...describeMember(getState()),
        cartId,
        step: SOCIA_STORE.ORDERS,
      });
      if (!isAwaited()) return;
      dispatch(fetchOrderDetailsFailed());
      showToastError(ORDER_NOT_LOADED);
    }
  };

export const getOrderContactDetails =
  (contactId: Contact['contact_id']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = clients.begin();
    const customerId = selectUserCustomerId(getState());
    dispatch(fetchContactDetails());
    try {
      const contact = await getSociaStoreOrderClientInfo(contactId, customerId);
      if (isAwaited()) dispatch(fetchContactDetailsSuccess(contact));
    } catch (error) {
      logWarning({
        message: `Error getting socia store order contact details: ${error}`,
        contactId,
        customerId,
        step: SOCIA_STORE.ORDERS,
      });
      if (!isAwaited()) return;
      dispatch(fetchContactDetailsFailed());
      showToastError(ORDER_NOT_LOADED);
    }
  };

const itemChange = {
  begin: updatingSociaStoreOrderItems,
  succeed: updatingSociaStoreOrderItemsSuccess,
  fail: updatingSociaStoreOrderItemsFailed,
};
const paymentChange = {
  begin: updatingSociaStoreOrderPayment,
  succeed: updatingSociaStoreOrderPaymentSuccess,
  fail: updatingSociaStoreOrderPaymentFailed,
};

/** Every change is answered with the whole order. */
const changeOrder =
  (
    { begin, succeed, fail }: typeof itemChange | typeof paymentChange,
    send: () => Promise<CustomCart>,
    message: string,
    { message: failure, ...context }: LogRecord,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const selectOpenCart = () => getState().sociaStore.orderDetails?.cart_id;
    const openCart = selectOpenCart();
    // She may close the order meanwhile, or open another one.
    const isStillOpen = () => selectOpenCart() === openCart;
    dispatch(begin());
    try {
      const changed = await send();
      if (!isSameSession()) return;
      if (isStillOpen()) dispatch(succeed(changed));
      showToastSuccess(message);
    } catch (error) {
      logWarning({
        message: `${failure}: ${error}`,
        ...describeMember(getState()),
        ...context,
      });
      if (!isSameSession()) return;
      if (isStillOpen()) dispatch(fail());
      showToastError(ORDER_NOT_UPDATED);
    }
  };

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
): AppThunk<Promise<void>> =>
  changeOrder(
    itemChange,
    () => updateSociaStoreOrderCartItem(cartId, itemsToUpdate),
    `¡${describeChange(status, single)} con éxito!`,
    {
      message: 'Error updating socia store order items',
      cartId,
      itemsToUpdate,
      step: SOCIA_STORE.ORDERS,
    },
  );

const PAYMENT_UPDATED = '¡Pago actualizado con éxito!';
const PAYMENT_NOT_UPDATED = 'Error updating socia store order payments';

/** Marks a payment as received, or corrects one that was. */
export const updateCartPayment = ({
  paymentId,
  amount,
  date,
}: {
  paymentId: PaymentId;
  amount?: number;
  /** ISO 8601. */
  date?: string;
}): AppThunk<Promise<void>> =>
  changeOrder(paymentChange, () => patchCartPayment(paymentId, amount, date), PAYMENT_UPDATED, {
    message: PAYMENT_NOT_UPDATED,
    ...{ paymentId, amount, date },
    step: SOCIA_STORE.MARK_PAYMENT_AS_PAID,
  });

export const markCartPaymentAsOpen = ({
  paymentId,
}: {
  paymentId: PaymentId;
}): AppThunk<Promise<void>> =>
  changeOrder(paymentChange, () => reopenCartPayment(paymentId), PAYMENT_UPDATED, {
    message: PAYMENT_NOT_UPDATED,
    paymentId,
    step: SOCIA_STORE.MARK_PAYMENT_AS_OPEN,
  });
