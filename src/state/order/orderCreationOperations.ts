import { DELIVERY_METHOD } from '@/domain/deliveryMethods';
import { OrderType } from '@/domain/orderCodes';
import type { OrderDocument, SubscriptionDetails } from '@/domain/orderDocument';
import { getTelephoneError, isPaymentFailure } from '@/domain/orderFailures';
import { sumAdjustedPrices } from '@/domain/orderValidation';
import { isGatewayPayment } from '@/domain/payment';
import { getOrderStatus, paymentsService } from '@/services/paymentsService';
import { RefusedRequest } from '@/services/request';
import { getCartItemsList, updateCart } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import { selectOrderPaymentToken } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import type { AppThunk, RootState } from '@/state/store';
import { trackUserLocation } from '@/state/user/userOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { latest, watchSession } from '@/utils/lateAnswers';
import { logInfo, logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { showToast, showToastSuccess } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';
import type { OrderId } from './orderInitialState';
import { openPayment, setOrderSuccess } from './orderPaymentOperations';
import { validateOrderInformationSelector } from './orderSelectors';
import {
  creatingOrder,
  creatingOrderFailure,
  creatingOrderUnknown,
  setMagentoId,
} from './orderSlice';
import {
  findLostOrder,
  forgetSentOrder,
  getEarlierOrders,
  isOrdered,
  readSentOrder,
  rememberSentOrder,
  type SentOrder,
  UnknownOrder,
} from './sentOrder';
import { takeUpOrder } from './takeUpOrder';

const FAILURE_MS = 5000;
// Nothing of whether it is paid: she may have done so on a page that was closed too early.
const NO_PAYMENT_PAGE = 'No pudimos abrir el pago. Inténtalo de nuevo en un momento.';
const creations = latest();

/**
 * Sends the order that the checkout has put together and opens its payment. A second tap does
 * nothing while the first one is at work. Tried again, an order that was placed is not made anew,
 * and one that only waits for its payment is paid, if nothing about it changed.
 */
export const createOrder =
  (
    type: OrderType = OrderType.ECOMMERCE,
    subscription?: SubscriptionDetails,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().order.loading === Status.LOADING) return;
    const isLatest = creations.begin();
    const isSameSession = watchSession();
    // Whoever resets the order, by leaving or by signing out, no longer waits for it.
    const isAwaited = () => isLatest() && getState().order.loading === Status.LOADING;
    dispatch(creatingOrder());
    // What the last attempt came to is no longer true.
    toastBoard.hide();
    try {
      const document = toDocument(getState(), type, subscription);
      const payment = document.payment_details?.find(isGatewayPayment);
      const sent = await dispatch(findSentOrder(document));
      if (!isAwaited()) return;
      if (sent?.isComplete) dispatch(takeUpOrder(sent));
      const orderId = sent?.orderId ?? (await dispatch(sendOrder(document, isAwaited, sent)));
      if (!isAwaited()) {
        if (!payment && isSameSession()) dispatch(tellOfOrder());
        return;
      }
      dispatch(setMagentoId(orderId));
      if (payment && !sent?.isComplete) {
        await dispatch(openPayment(orderId, document, payment, isAwaited));
        return;
      }
      dispatch(setOrderSuccess());
      void dispatch(trackUserLocation('checkout'));
    } catch (error) {
      if (isAwaited()) dispatch(reportFailure(error));
    }
  };

/** She left while it was placed, and her bag is still on screen. */
const tellOfOrder = (): AppThunk => (dispatch) => {
  showToastSuccess('Tu pedido ha sido registrado con éxito');
  void forgetSentOrder();
  void dispatch(updateCart());
};

/**
 * What an earlier attempt came to: an order of the same bag that is placed, or one that waits for
 * this very payment. Without an id there is none, or it can't be used any more.
 */
const findSentOrder =
  (document: OrderDocument): AppThunk<Promise<SentOrder | undefined>> =>
  async (_dispatch, getState) => {
    const sent = await readSentOrder(selectUserCustomerId(getState()));
    if (!sent || sent.document.order?.cart_id !== document.order?.cart_id) return undefined;
    const orderId = sent.orderId ?? (await findLostOrder(sent, 1));
    if (orderId === undefined) return sent;
    const status = await getOrderStatus(orderId);
    if (isOrdered(sent, status)) return { ...sent, orderId, isComplete: true };
    const isUnchanged = JSON.stringify(sent.document) === JSON.stringify(document);
    if (status === 'PENDING' && isUnchanged) return { ...sent, orderId };
    return { ...sent, orderId: undefined, retriedId: orderId };
  };

const toDocument = (
  { order, checkoutPayment }: RootState,
  type: OrderType,
  subscription?: SubscriptionDetails,
): OrderDocument => ({
  delivery: order.delivery,
  payment_details: order.payment_details,
  customer: order.customer,
  order: {
    ...order.order,
    deliver_to_final_customer: order.deliverToFinalCustomer,
    subscription_details: type === OrderType.SUBSCRIPTION ? subscription : undefined,
    order_type: checkoutPayment.apartado.selected ? OrderType.APARTADO : type,
  },
});

const sendOrder =
  (
    orderInformation: OrderDocument,
    isAwaited: () => boolean,
    earlier?: SentOrder,
  ): AppThunk<Promise<OrderId>> =>
  async (dispatch, getState) => {
    const cartTotalHeader = selectCart(getState()).totals?.cartTotalHeader ?? '';
    await CrashReporter.errorLog({ orderInformation }, 'createOrder');
    dispatch(logValidation());
    logInfo({
      messsage: 'Order information to create order in Magento',
      orderInformation,
      cartTotalHeader,
      step: ORDER.CREATE_ORDER,
    });
    const { checkoutPayment, checkoutStores } = getState();
    const { checkoutType, deliverySelected, scheduleSelected } = checkoutStores;
    const sent: SentOrder = {
      customerId: selectUserCustomerId(getState()),
      document: orderInformation,
      ...{ checkoutType, deliverySelected, scheduleSelected },
      usePayOnStore: checkoutPayment.usePayOnStore,
      earlierOrders: await getEarlierOrders(),
      retriedId: earlier?.retriedId,
    };
    if (!isAwaited()) throw new Error('She has left before it was sent');
    await rememberSentOrder(sent);
    const isSameSession = watchSession();
    const orderId = await send(sent, cartTotalHeader, selectOrderPaymentToken(getState()));
    if (isSameSession()) await rememberSentOrder({ ...sent, orderId });
    return orderId;
  };

/**
 * Only the backend's own no means that there is no order. Not even that always does: a network that
 * sends a request twice brings the no to the second one.
 */
const send = async (sent: SentOrder, cartTotal: string, token: string | null): Promise<OrderId> => {
  try {
    const { m_order_id } = await paymentsService.createOrder(sent.document, cartTotal, token);
    if (m_order_id === undefined) throw new Error('The order has no id');
    return m_order_id;
  } catch (error) {
    const isRefused = error instanceof RefusedRequest && error.status < 500;
    const found = isRefused
      ? await findLostOrder(sent, 1).catch(() => undefined)
      : await findLostOrder(sent);
    if (found !== undefined) return found;
    if (isRefused) await forgetSentOrder();
    throw error;
  }
};

/** The figures that were compared, for whoever looks into an order later. */
const logValidation = (): AppThunk => (_dispatch, getState) => {
  if (!validateOrderInformationSelector(getState()).valid) return;
  const { order, cart, checkoutStores } = getState();
  const { delivery, deliverySelected: deliverSelected } = checkoutStores;
  logInfo({
    message: 'Order validation success',
    step: ORDER.VALIDATION,
    validationInternalInfo: {
      isPickup: order.delivery?.delivery_method === DELIVERY_METHOD.PICKUP,
      totalFromCart: cart.cart.totals?.customTotals?.grand_total,
      totalFromAdjustedPrices: sumAdjustedPrices(order.order?.items),
      shipingAmmountFromOrder: order.delivery?.shipping_fee,
      shipingAmmountFromCart: cart.cart.totals?.shippingAmount,
    },
    orderInfo: order.order,
    checkoutShippingInfo: { delivery, deliverSelected },
  });
};

const reportFailure =
  (error: unknown): AppThunk =>
  (dispatch, getState) => {
    const message = error instanceof Error ? error.message : String(error);
    CrashReporter.recordError('createOrder', error);
    logWarning({
      messsage: `Error creating order: ${error}`,
      step: ORDER.CREATE_ORDER,
      customerId: selectUserCustomerId(getState()),
    });
    if (error instanceof UnknownOrder) {
      dispatch(creatingOrderUnknown());
      return;
    }
    const text1 = isPaymentFailure(message) ? NO_PAYMENT_PAGE : getTelephoneError(error);
    showToast({ type: 'error', text1, visibilityTime: FAILURE_MS });
    dispatch(creatingOrderFailure(message));
    // It may have been refused because the bag has changed elsewhere, or costs something else now.
    if (error instanceof RefusedRequest) void dispatch(getCartItemsList());
  };
