import { PLATFORM } from '@/config/constants';
import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { OrderType } from '@/domain/orderCodes';
import type { OrderDocument, PaymentDetail } from '@/domain/orderDocument';
import { Gateway } from '@/domain/payment';
import type { CardPaymentFailure } from '@/platform/cardPaymentsTypes';
import { getBuildNumber } from '@/platform/deviceInfo';
import { getOrderStatus, paymentsService } from '@/services/paymentsService';
import { openMercadoPagoFlow, resetMercadoPagoFlow } from '@/state/mercadopago/mercadopagoSlice';
import type { AppThunk, RootState } from '@/state/store';
import { openStripeFlow, resetStripeFlow } from '@/state/stripe/stripeSlice';
import { selectUserCustomerId, selectUserIsSocia } from '@/state/user/userSelectors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { logInfo } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { showToastError } from '@/utils/toast';
import type { OrderCreated, OrderId } from './orderInitialState';
import { creatingOrderFailure, creatingOrderSuccess } from './orderSlice';
import { completeSentOrder, isPlaced } from './sentOrder';

/** The provider charges what the order says, whatever is tapped meanwhile. */
export const openPayment =
  (
    orderId: OrderId,
    { customer, delivery, order }: OrderDocument,
    payment: PaymentDetail,
    isAwaited: () => boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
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

/** In these states a payment went through, or is on its way. */
const ACCEPTED = ['approved', 'authorized', 'in_process', 'pending'];

/** The web checkout has answered: the order is complete, or can be paid again. */
export const endMercadoPagoPayment = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { status = '' } = getState().mercadopago.paymentResult;
  dispatch(resetMercadoPagoFlow());
  if (!ACCEPTED.includes(status)) {
    // Who closes the page comes back without an answer.
    const isCancelled = status === '' || status === 'null';
    return dispatch(failPayment('MercadoPago error', isCancelled));
  }
  dispatch(logFinished('MercadoPago Checkout finished'));
  dispatch(setOrderSuccess());
};

/** The same for the card sheet; `clientSecret` tells for which payment it was shown. */
export const endCardPayment =
  (clientSecret: string | undefined, failure?: CardPaymentFailure): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().stripe.paymentIntent !== clientSecret) return;
    dispatch(resetStripeFlow());
    if (failure) {
      const isCancelled = /cancell?ed/i.test(failure.code);
      return dispatch(failPayment(`strpflow: ${failure.code} ${failure.message}`, isCancelled));
    }
    dispatch(logFinished('Stripe Checkout finished'));
    dispatch(setOrderSuccess());
  };

/** She may have paid and closed the provider's page before it could tell. */
const failPayment =
  (message: string, isCancelled: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { magentoOrderId } = getState().order.orderCreated;
    if (magentoOrderId === undefined) return;
    const status = await getOrderStatus(magentoOrderId).catch(() => null);
    if (getState().order.orderCreated.magentoOrderId !== magentoOrderId) return;
    if (isPlaced(status)) {
      dispatch(setOrderSuccess());
      return;
    }
    dispatch(creatingOrderFailure(message));
    if (!isCancelled) {
      showToastError('Tu pago no se realizó. Inténtalo de nuevo o elige otro medio de pago.');
    }
  };

const logFinished =
  (message: string): AppThunk =>
  (_dispatch, getState) => {
    logInfo({
      message,
      customerId: selectUserCustomerId(getState()),
      os: PLATFORM,
      buildVersion: getBuildNumber(),
      total: getState().checkoutPayment.total,
    });
  };

/** The order is paid, or will be in a store. */
export const setOrderSuccess = (): AppThunk => (dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  const { order, orderCreated } = getState().order;
  dispatch(showOrderSuccess());
  void completeSentOrder(customerId);
  void logAnalyticsEvent('purchase', {
    noSocioEcomm: customerId,
    tipoSocio: selectUserIsSocia(getState()) ? 'ecommerce' : 'customer',
    ecommerce: {
      purchase: {
        actionField: { id: orderCreated.magentoOrderId, revenue: order?.total_amount ?? 0 },
        products: [],
      },
    },
  });
  logInfo({ messsage: 'Successful order creation', step: ORDER.CREATE_ORDER, customerId });
};

/** The same for an order that was reported before. */
export const showOrderSuccess = (): AppThunk => (dispatch, getState) => {
  const { order, checkoutStores } = getState();
  dispatch(
    creatingOrderSuccess({
      magentoOrderId: order.orderCreated.magentoOrderId,
      deliveryMethod: order.delivery?.delivery_method,
      confirmationInfo: getConfirmationInfo(checkoutStores),
    }),
  );
};

const getConfirmationInfo = ({
  checkoutType,
  scheduleSelected,
  deliverySelected,
}: RootState['checkoutStores']): OrderCreated['confirmationInfo'] =>
  checkoutType === CHECKOUT_TYPE.PICKUP ? scheduleSelected : deliverySelected;
