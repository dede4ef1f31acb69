import { CHECKOUT_TYPE, DELIVERY_METHOD } from '@/domain/deliveryMethods';
import { OrderType } from '@/domain/orderCodes';
import type { OrderDocument, PaymentDetail, SubscriptionDetails } from '@/domain/orderDocument';
import { getTelephoneError, isPaymentFailure } from '@/domain/orderFailures';
import { sumAdjustedPrices } from '@/domain/orderValidation';
import { Gateway } from '@/domain/payment';
import { isOrderPlaced, paymentsService } from '@/services/paymentsService';
import { selectCart } from '@/state/cart/cartSelectors';
import { selectOrderPaymentToken } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { openMercadoPagoFlow } from '@/state/mercadopago/mercadopagoSlice';
import { Status } from '@/state/status';
import type { AppThunk, RootState } from '@/state/store';
import { openStripeFlow } from '@/state/stripe/stripeSlice';
import { trackUserLocation } from '@/state/user/userOperations';
import { selectUserCustomerId, selectUserIsSocia } from '@/state/user/userSelectors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { CrashReporter } from '@/utils/crashReporter';
import { latest } from '@/utils/lateAnswers';
import { logInfo, logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { showToast } from '@/utils/toast';
import type { OrderCreated } from './orderInitialState';
import { validateOrderInformationSelector } from './orderSelectors';
import {
  creatingOrder,
  creatingOrderFailure,
  creatingOrderSuccess,
  orderStatus,
  orderStatusFailure,
  orderStatusSuccess,
  setMagentoId,
} from './orderSlice';

const FAILURE_MS = 5000;
const creations = latest();

/**
 * Sends the order that the checkout has put together and opens its payment. A second tap does
 * nothing while the first one is at work, and an order that was paid is never made again.
 */
export const createOrder =
  (
    type: OrderType = OrderType.ECOMMERCE,
    subscription?: SubscriptionDetails,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().order.loading === Status.LOADING) return;
    const isLatest = creations.begin();
    // Whoever resets the order, by leaving or by signing out, no longer waits for it.
    const isAwaited = () => isLatest() && getState().order.loading === Status.LOADING;
    dispatch(creatingOrder());
    try {
      const isPlaced = await wasPlacedBefore(getState());
      if (!isAwaited()) return;
      if (isPlaced) {
        dispatch(setOrderSuccess());
        return;
      }
      const document = toDocument(getState(), type, subscription);
      const orderId = await dispatch(sendOrder(document));
      if (!isAwaited()) return;
      dispatch(setMagentoId(orderId));
      await dispatch(openPayment(orderId, document, isAwaited));
    } catch (error) {
      if (isAwaited()) dispatch(reportFailure(error));
    }
  };

/** She may have paid and closed the provider's page before it could tell. */
const wasPlacedBefore = async ({ order }: RootState): Promise<boolean> => {
  const { magentoOrderId, cartId } = order.orderCreated;
  if (magentoOrderId === undefined || cartId !== order.order?.cart_id) return false;
  return isOrderPlaced(magentoOrderId);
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
  (orderInformation: OrderDocument): AppThunk<Promise<number | string>> =>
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
    const created = await paymentsService.createOrder(
      orderInformation,
      cartTotalHeader,
      selectOrderPaymentToken(getState()),
    );
    return created.m_order_id;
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

const isGatewayPayment = ({ payment_method }: PaymentDetail) =>
  payment_method === Gateway.MERCADOPAGO || payment_method === Gateway.STRIPE;

/** The provider charges what the order says, whatever is tapped meanwhile. */
const openPayment =
  (
    orderId: number | string,
    { customer, delivery, order, payment_details = [] }: OrderDocument,
    isAwaited: () => boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const payment = payment_details.find(isGatewayPayment);
    if (!payment) {
      dispatch(setOrderSuccess());
      void dispatch(trackUserLocation('checkout'));
      return;
    }
    const charge = {
      orderId,
      storeId: String(delivery?.store_id ?? ''),
      customer: {
        email: customer?.email ?? '',
        firstName: customer?.firstname ?? '',
        lastName: customer?.lastname ?? '',
      },
    };
    if (payment.payment_method === Gateway.MERCADOPAGO) {
      const { preference_id, init_point } = await paymentsService.createPreference({
        ...charge,
        title: 'Pago pedido Corvessa',
        price: String(payment.amount),
        orderType: order?.order_type ?? OrderType.ECOMMERCE,
      });
      if (!isAwaited()) return;
      dispatch(openMercadoPagoFlow({ preferenceId: preference_id, initPoint: init_point }));
    } else {
      const amount = String(payment.amount);
      const intent = await paymentsService.createPaymentIntent({ ...charge, amount });
      if (isAwaited()) dispatch(openStripeFlow({ paymentIntent: intent.client_secret }));
    }
  };

const reportFailure =
  (error: unknown): AppThunk =>
  (dispatch, getState) => {
    const message = error instanceof Error ? error.message : String(error);
    logWarning({
      messsage: `Error creating order: ${error}`,
      step: ORDER.CREATE_ORDER,
      customerId: selectUserCustomerId(getState()),
    });
    if (!isPaymentFailure(message)) {
      showToast({ type: 'error', text1: getTelephoneError(error), visibilityTime: FAILURE_MS });
    }
    dispatch(creatingOrderFailure(message));
    CrashReporter.recordError('createOrder', error);
  };

/** The order is paid, or will be in a store. */
export const setOrderSuccess = (): AppThunk => (dispatch, getState) => {
  const { order, checkoutStores } = getState();
  const { magentoOrderId } = order.orderCreated;
  const customerId = selectUserCustomerId(getState());
  dispatch(
    creatingOrderSuccess({
      magentoOrderId,
      deliveryMethod: order.delivery?.delivery_method,
      confirmationInfo: getConfirmationInfo(checkoutStores),
    }),
  );
  void logAnalyticsEvent('purchase', {
    noSocioEcomm: customerId,
    tipoSocio: selectUserIsSocia(getState()) ? 'ecommerce' : 'customer',
    ecommerce: {
      purchase: {
        actionField: { id: magentoOrderId, revenue: order.order?.total_amount ?? 0 },
        products: [],
      },
    },
  });
  logInfo({ messsage: 'Successful order creation', step: ORDER.CREATE_ORDER, customerId });
};

const getConfirmationInfo = ({
  checkoutType,
  scheduleSelected,
  deliverySelected,
}: RootState['checkoutStores']): OrderCreated['confirmationInfo'] =>
  checkoutType === CHECKOUT_TYPE.PICKUP ? scheduleSelected : deliverySelected;

const polls = latest();

/** Waits until the backend has finished the order, or until the order is reset. */
export const getOrderCreationStatusInfo =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const { magentoOrderId } = getState().order.orderCreated;
    const { usePayOnStore } = getState().checkoutPayment;
    const isLatest = polls.begin();
    const isAwaited = () =>
      isLatest() && getState().order.orderCreated.magentoOrderId === magentoOrderId;
    dispatch(orderStatus());
    try {
      if (magentoOrderId === undefined) throw new Error('There is no order to wait for');
      const { p_order_id, status } = await paymentsService.getOrderCreationStatus(
        magentoOrderId,
        isAwaited,
      );
      if (!isAwaited()) return;
      dispatch(orderStatusSuccess({ id: p_order_id, status, payOnStore: usePayOnStore }));
      void dispatch(trackUserLocation('checkout'));
    } catch (error) {
      if (!isAwaited()) return;
      logWarning({
        messsage: `Error getting order creation status: ${error}`,
        step: ORDER.GET_ORDER_CREATION_STATUS,
      });
      dispatch(orderStatusFailure());
    }
  };
