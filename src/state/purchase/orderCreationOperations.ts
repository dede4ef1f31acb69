import { OrderType } from '@/domain/orderCodes';
import type { SubscriptionDetails } from '@/domain/orderDocument';
import { getTelephoneError } from '@/domain/orderFailures';
import { findSurplus } from '@/domain/pieces';
import { isMembership, type PurchaseKind } from '@/domain/purchaseKinds';
import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { RefusedRequest, statusOf } from '@/services/request';
import { getCartItemsList } from '@/state/cart/cartReading';
import { selectCart } from '@/state/cart/cartSelectors';
import { applyEnteredCredit, recheckFunds } from '@/state/checkout/choosePayment';
import { dropFromBag } from '@/state/checkout/lonePurchase';
import { selectOrderPaymentToken } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { setOrderPaymentToken } from '@/state/checkoutPayment/checkoutPaymentSlice';
import type { KnownOrder } from '@/state/order/orderCourse';
import {
  orderCreationStatusSelector,
  orderLogInformationSelector,
} from '@/state/order/orderSelectors';
import {
  creatingOrder,
  creatingOrderFailure,
  creatingOrderUnknown,
  creatingOrderWithdrawn,
  creditCodeRefused,
  paymentUnconfirmed,
  setKind,
  setMagentoId,
} from '@/state/order/orderSlice';
import { findGatewayPayment, isOfBag } from '@/state/order/sentOrder';
import { followOrder } from '@/state/payment/followOrder';
import { showOrder } from '@/state/payment/showOrder';
import { isUnsure, PAYMENT_FAILURES, type PaymentOutcome } from '@/state/payment/takePayment';
import type { AppThunk, RootState } from '@/state/store';
import { trackUserLocation } from '@/state/user/userOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { latest, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { AFFILIATION_STEPS, ORDER } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { showToast, showToastError } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';
import { buy, type PurchaseOutcome } from './inside/buy';
import { hasJoined } from './inside/hasJoined';
import { checkOrder, type OrderProblem } from './inside/orderCheck';
import { getGoods } from './inside/orderGoods';
import { findNewEnd } from './inside/renewedElsewhere';

const FAILURE_MS = 5000;
const ORDERED_BEFORE =
  'Tu pedido anterior ya está registrado. En un momento podrás comprar lo que agregaste después.';
/** A bank may take days. */
const REVIEWED_BEFORE =
  'El pago de tu pedido anterior está en revisión. Podrás comprar lo que agregaste después en cuanto termine.';
const UNSURE_BEFORE =
  'Aún no pudimos confirmar el pago de tu pedido anterior. Podrás comprar lo que agregaste después en cuanto lo sepamos.';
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
    let orderInfo: object | undefined;
    const hasNewCode = orderCreationStatusSelector(getState()) === 'codeRefused';
    // What an earlier order gives back may change her bag, and credit that she has only entered costs a fee.
    const seen = getState();
    dispatch(applyEnteredCredit());
    dispatch(creatingOrder());
    dispatch(setKind(kind));
    // What the last attempt came to is no longer true.
    toastBoard.hide();
    const prepare = async () => {
      try {
        const isBought =
          (kind === 'membership' && (await dispatch(hasJoined()))) ||
          (kind === 'renewal' && (await dispatch(findNewEnd())) !== undefined);
        // The payment that opens anew tells her.
        if (isBought) problems = ['changed'];
      } catch {
        if (isAwaited()) showToastError(NOT_COMPLETED_MESSAGE);
        problems = ['unread'];
      }
      if (problems.length > 0) return undefined;
      problems = await dispatch(checkOrder(seen, kind !== 'bag', isAwaited));
      orderInfo = orderLogInformationSelector(getState());
      if (problems.length > 0 || !isAwaited()) return undefined;
      return dispatch(getGoods(type, subscription));
    };
    const { id: cartId, items } = selectCart(getState());
    const outcome = await dispatch(buy({ kind, cartId, prepare, isWanted: isAwaited }));
    // She has paid, or tried to pay, what she had ordered before.
    if (outcome.how !== 'dropped') problems = [];
    if (kind !== 'bag' && outcome.how === 'placed' && !isOfBag(outcome.sent, cartId)) {
      // She had bought it before with another bag, so this one is left.
      await dispatch(dropFromBag(items.map(({ sku }) => sku)));
    }
    // What she has paid before isn't all that she has in her bag by now.
    if (
      outcome.how === 'placed' &&
      !outcome.payment &&
      isOfBag(outcome.sent, cartId) &&
      findSurplus(items, outcome.sent.document.order?.items).length > 0
    ) {
      if (isAwaited()) dispatch(creatingOrderFailure('The bag was ordered before'));
      if (isSameSession()) {
        tellOfEarlier(outcome.sent.stage === 'reviewed');
        void dispatch(followOrder(outcome.sent));
      }
      return ['changed'];
    }
    // Another purchase was paid with this cart: she sees anew what she buys.
    if (outcome.how === 'dropped' && problems.length === 0 && isAwaited()) {
      problems = ['changed'];
      tellOfEarlier(outcome.isReviewed, outcome.isUnsure);
    }
    if (isSameSession()) dispatch(recordFailure(outcome, kind, orderInfo));
    const isShown = isAwaited();
    // Refused again with another code, it isn't the code.
    const isCodeOver =
      !hasNewCode && outcome.how === 'failed' && isUnconfirmed(outcome.error, getState());
    if (isShown && isCodeOver) {
      dispatch(creditCodeRefused());
      // Where she chooses how to pay, that asks for another code.
      dispatch(setOrderPaymentToken(null));
      return ['unconfirmed'];
    }
    if (isShown) dispatch(showOutcome(outcome));
    // An open confirmation asks by itself what the shop makes of the order.
    if (isSameSession() && outcome.how === 'placed' && !isShown) {
      void dispatch(followOrder(outcome.sent));
    }
    return problems;
  };

/** She may have typed the code for her credit long ago. */
const isUnconfirmed = (error: unknown, state: RootState): boolean =>
  error instanceof RefusedRequest &&
  error.status === 403 &&
  Boolean(selectOrderPaymentToken(state));

const tellOfEarlier = (isReviewed = false, isUnsure = false) => {
  const known = isReviewed ? REVIEWED_BEFORE : ORDERED_BEFORE;
  showToast({ type: 'info', text1: isUnsure ? UNSURE_BEFORE : known, isLong: true });
};

const showOutcome =
  (outcome: PurchaseOutcome): AppThunk =>
  (dispatch) => {
    switch (outcome.how) {
      case 'placed':
        dispatch(showOrder(outcome.sent));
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
      case 'withdrawn':
        return void dispatch(creatingOrderWithdrawn());
      case 'dropped':
        dispatch(creatingOrderFailure('Nothing was sent'));
    }
  };

/** The order waits and can be paid again. Whoever gave up herself needn't be told. */
const showUnpaid =
  (sent: KnownOrder, payment: PaymentOutcome): AppThunk =>
  (dispatch) => {
    dispatch(setMagentoId(sent.orderId));
    const text = PAYMENT_FAILURES[payment.how];
    if (payment.how === 'notOpened') return dispatch(showFailure(payment.error, text));
    const status = 'status' in payment ? payment.status : undefined;
    const isCard = findGatewayPayment(sent)?.payment_method === 'stripe';
    if (isUnsure(payment) || payment.how === 'unknown') dispatch(paymentUnconfirmed());
    else dispatch(creatingOrderFailure(isCard ? `strpflow: ${status}` : 'MercadoPago error'));
    if (text) showToastError(text);
  };

const showFailure =
  (error: unknown, text1 = getTelephoneError(error)): AppThunk =>
  (dispatch) => {
    showToast({ type: 'error', text1, visibilityTime: FAILURE_MS });
    dispatch(creatingOrderFailure(error instanceof Error ? error.message : String(error)));
    // The bag may have changed elsewhere or cost something else now, and her money may be spent.
    if (error instanceof RefusedRequest) {
      void dispatch(getCartItemsList());
      void dispatch(recheckFunds());
    }
  };

/** What went wrong, also where she hears nothing of it, and what she wanted to buy. */
const recordFailure =
  (outcome: PurchaseOutcome, kind: PurchaseKind, orderInfo?: object): AppThunk =>
  (_dispatch, getState) => {
    const failed = outcome.how === 'unpaid' ? outcome.payment : outcome;
    if (!('error' in failed)) return;
    CrashReporter.recordError('createOrder', failed.error);
    logWarning({
      messsage: `Error creating order: ${failed.error}`,
      status: statusOf(failed.error),
      step: isMembership({ kind }) ? AFFILIATION_STEPS.CONVERT_TO_SOCIA : ORDER.CREATE_ORDER,
      customerId: selectUserCustomerId(getState()),
      orderInfo,
    });
  };
