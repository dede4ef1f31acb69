import { OrderType } from '@/domain/orderCodes';
import type { SubscriptionDetails } from '@/domain/orderDocument';
import { getTelephoneError } from '@/domain/orderFailures';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { RefusedRequest } from '@/services/request';
import { getCartItemsList } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import {
  creatingOrder,
  creatingOrderFailure,
  creatingOrderUnknown,
  paymentUnconfirmed,
  setKind,
  setMagentoId,
} from '@/state/order/orderSlice';
import { findGatewayPayment, isOfCart, type KnownOrder } from '@/state/order/sentOrder';
import { confirmOrder, hearOfOrder } from '@/state/payment/hearOfOrders';
import { showSentOrder } from '@/state/payment/orderSuccess';
import { isUnsure, PAYMENT_FAILURES, type PaymentOutcome } from '@/state/payment/takePayment';
import type { AppThunk } from '@/state/store';
import { trackUserLocation } from '@/state/user/userOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { latest, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { showToast, showToastError } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';
import { findAdded, keepAdded } from './inside/addedSince';
import { buy, type PurchaseOutcome } from './inside/buy';
import { hasJoined } from './inside/hasJoined';
import { checkOrder, type OrderProblem } from './inside/orderCheck';
import { getGoods } from './inside/orderGoods';
import { dropFromBag } from './purchaseBag';

const FAILURE_MS = 5000;
const MAYBE_PAID = 'Aún no pudimos confirmar tu pago. Te avisaremos en cuanto lo sepamos.';
const ORDERED_BEFORE =
  'Tu pedido anterior ya está registrado. En un momento podrás comprar lo que agregaste después.';
const UNREAD = 'No pudimos consultar tu pedido. Inténtalo de nuevo en un momento.';
const creations = latest();

/**
 * Orders what the checkout holds and takes its payment; whatever went wrong, it can be tried again. A
 * second tap does nothing while the first one is at work. Answers what keeps the order from being sent.
 */
export const createOrder =
  (
    type: OrderType = OrderType.ECOMMERCE,
    subscription?: SubscriptionDetails,
    kind: PurchaseKind = type === OrderType.SUBSCRIPTION ? 'subscription' : 'bag',
  ): AppThunk<Promise<OrderProblem[]>> =>
  async (dispatch, getState) => {
    if (getState().order.loading === Status.LOADING) return [];
    const isLatest = creations.begin();
    const isSameSession = watchSession();
    // Whoever resets the order, by leaving or by signing out, no longer waits for it.
    const isAwaited = () => isLatest() && getState().order.loading === Status.LOADING;
    let problems: OrderProblem[] = [];
    dispatch(creatingOrder());
    dispatch(setKind(kind));
    // What the last attempt came to is no longer true.
    toastBoard.hide();
    const prepare = async (unpaid?: KnownOrder) => {
      // The payment that opens anew tells her.
      if (kind === 'membership' && (await dispatch(hasJoined()))) {
        problems = ['changed'];
        return undefined;
      }
      problems = await dispatch(checkOrder(kind !== 'bag', unpaid));
      return problems.length > 0 ? undefined : dispatch(getGoods(type, subscription));
    };
    const { id: cartId, items } = selectCart(getState());
    const outcome = await dispatch(buy({ kind, cartId, prepare, isWanted: isAwaited }));
    if (kind !== 'bag' && outcome.how === 'placed' && !isOfCart(outcome.sent, cartId)) {
      // She had bought it before with another bag, so this one is left.
      await dispatch(dropFromBag(items.map(({ sku }) => sku)));
    }
    // Only what she pays just now is sure to be all that she has in her bag.
    const isEarlier = kind === 'bag' && outcome.how === 'placed' && !outcome.payment;
    const added = isEarlier ? findAdded(items, outcome.sent) : [];
    if (isEarlier && added.length > 0) {
      if (isAwaited()) dispatch(creatingOrderFailure('The bag was ordered before'));
      if (isSameSession()) {
        showToast({ type: 'info', text1: ORDERED_BEFORE, visibilityTime: FAILURE_MS });
        void dispatch(keepAdded(outcome.sent, added));
      }
      return ['changed'];
    }
    // Another purchase was paid with this cart: she sees anew what she buys.
    if (outcome.how === 'dropped' && problems.length === 0) problems = ['changed'];
    if (isAwaited()) dispatch(showOutcome(outcome));
    else if (outcome.how === 'placed' && isSameSession()) void dispatch(confirmOrder(outcome.sent));
    if (outcome.how === 'unpaid' && isUnsure(outcome.payment)) {
      void dispatch(hearOfOrder(outcome.sent));
    }
    return problems;
  };

const showOutcome =
  (outcome: PurchaseOutcome): AppThunk =>
  (dispatch) => {
    switch (outcome.how) {
      case 'placed':
        dispatch(showSentOrder(outcome.sent, outcome.payment));
        if (!findGatewayPayment(outcome.sent)) void dispatch(trackUserLocation('checkout'));
        return;
      case 'unpaid':
        return dispatch(showUnpaid(outcome.sent, outcome.payment));
      case 'failed':
        return dispatch(showFailure(outcome.error));
      case 'unknown':
        return void dispatch(creatingOrderUnknown());
      case 'unread':
        showToastError(UNREAD);
        dispatch(creatingOrderFailure('The last order can’t be read'));
        return;
      case 'dropped':
        dispatch(creatingOrderFailure('Nothing was sent'));
    }
  };

/** The order waits and can be paid again. Whoever gave up herself needn't be told. */
const showUnpaid =
  (sent: KnownOrder, payment: PaymentOutcome): AppThunk =>
  (dispatch) => {
    dispatch(setMagentoId(sent.orderId));
    const text = payment.how === 'unknown' ? MAYBE_PAID : PAYMENT_FAILURES[payment.how];
    if (payment.how === 'notOpened') return dispatch(showFailure(payment.error, text));
    const status = 'status' in payment ? payment.status : undefined;
    const isCard = findGatewayPayment(sent)?.payment_method === 'stripe';
    if (isUnsure(payment) || payment.how === 'unknown') dispatch(paymentUnconfirmed());
    else dispatch(creatingOrderFailure(isCard ? `strpflow: ${status}` : 'MercadoPago error'));
    if (text) showToastError(text);
  };

const showFailure =
  (error: unknown, text1 = getTelephoneError(error)): AppThunk =>
  (dispatch, getState) => {
    const message = error instanceof Error ? error.message : String(error);
    CrashReporter.recordError('createOrder', error);
    logWarning({
      messsage: `Error creating order: ${error}`,
      step: ORDER.CREATE_ORDER,
      customerId: selectUserCustomerId(getState()),
    });
    showToast({ type: 'error', text1, visibilityTime: FAILURE_MS });
    dispatch(creatingOrderFailure(message));
    // It may have been refused because the bag has changed elsewhere, or costs something else now.
    if (error instanceof RefusedRequest) void dispatch(getCartItemsList());
  };
