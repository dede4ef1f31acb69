import { PLATFORM } from '@/config/constants';
import type { CustomerNumber } from '@/domain/customer';
import { OrderType } from '@/domain/orderCodes';
import type { OrderCustomer } from '@/domain/orderDocument';
import { isPaid } from '@/domain/orderProgress';
import { Gateway } from '@/domain/payment';
import { getBuildNumber } from '@/platform/deviceInfo';
import { getOrderDetails } from '@/services/orderHistoryService';
import { getInitPoint, paymentsService } from '@/services/paymentsService';
import type { OrderId } from '@/state/order/orderInitialState';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { logInfo } from '@/utils/logger';
import { beginCardPayment } from './cardIntents';
import { askCardSheet, askWebCheckout, type PageAnswer } from './inside/providerPages';
import { standsByNow } from './orderStanding';

/** `status` is the provider's own word. Without one, she may have paid before its page was closed. */
export type PaymentOutcome =
  | { how: 'paid'; status?: string }
  /** The order stands: a bank looks into the payment, or she has a voucher to pay with. */
  | { how: 'pending'; status?: string }
  /** She gave up, or the provider said no. The order waits, and can be paid again. */
  | { how: 'cancelled' | 'refused'; status?: string }
  /** Whether she has paid can't be found out now. */
  | { how: 'unknown'; status?: string }
  /** The provider's page couldn't be shown. */
  | { how: 'notOpened'; error: unknown }
  /** She has left before there was a page, or signed out: it concerns nobody any more. */
  | { how: 'late' };

/** She may have paid, and the shop may hear of it yet. */
export const isUnsure = (payment: PaymentOutcome): boolean =>
  payment.how !== 'notOpened' && payment.how !== 'late' && !payment.status;

/** What she reads if nothing was paid. Whoever gave up herself needn't be told. */
export const PAYMENT_FAILURES: Partial<Record<PaymentOutcome['how'], string>> = {
  // Not that it is unpaid: she may have done so on a page that she closed too early.
  notOpened: 'No pudimos abrir el pago. Inténtalo de nuevo en un momento.',
  unknown: 'Aún no pudimos confirmar tu pago. Te avisaremos en cuanto lo sepamos.',
  refused: 'Tu pago no se realizó. Inténtalo de nuevo o elige otro medio de pago.',
};

/** What a provider has to charge. */
export interface Charge {
  gateway: 'mercadopago' | 'stripe';
  /** In pesos. */
  amount: number;
  storeId?: number;
  customer?: OrderCustomer;
  orderType?: OrderType;
  /** What the web checkout calls it. */
  title: string;
}

type Payment = {
  orderId: OrderId;
  /** Whoever has left meanwhile isn't taken to the provider's page. */
  isWanted?: () => boolean;
} & (
  | { charge: Charge }
  /** Of an order from her history, which has its own at the web checkout. */
  | { preferenceId: string }
);

/**
 * Takes the payment of an order that exists, and answers how that ended. What follows is up to the
 * caller; nobody else hears of it.
 *
 *   const payment = await dispatch(takePayment({ orderId, preferenceId }));
 *   if (payment.how === 'paid') navigation.goBack();
 *
 * The web checkout opens by itself. The card sheet needs a `<CardPayment />` in the flow, once and
 * above its steps, so that it is there for every step that takes a payment.
 *
 * To order something and pay it, call `buy`, which calls this.
 */
export const takePayment =
  (payment: Payment): AppThunk<Promise<PaymentOutcome>> =>
  async (dispatch, getState) => {
    const { orderId, isWanted = () => true } = payment;
    const customerId = selectUserCustomerId(getState());
    const isSameSession = watchSession();
    let answer: PageAnswer;
    let stoodBefore = false;
    try {
      if ('preferenceId' in payment) {
        // She may have paid it elsewhere, while she looked at it.
        if (isPaid(await getOrderDetails(customerId, orderId))) return { how: 'paid' };
        stoodBefore = await dispatch(standsByNow(orderId));
      }
      const open = await preparePage(payment, customerId);
      if (!isSameSession() || !isWanted()) return { how: 'late' };
      answer = await dispatch(open);
    } catch (error) {
      return isSameSession() ? { how: 'notOpened', error } : { how: 'late' };
    }
    if (!isSameSession()) return { how: 'late' };
    if (answer.how === 'paid' || answer.how === 'pending') {
      const isCard = 'charge' in payment && payment.charge.gateway === Gateway.STRIPE;
      logInfo({
        message: `${isCard ? 'Stripe' : 'MercadoPago'} Checkout finished`,
        customerId,
        os: PLATFORM,
        buildVersion: getBuildNumber(),
        ...('charge' in payment && { total: payment.charge.amount }),
      });
      return answer;
    }
    try {
      const { status } = answer;
      const stands = stoodBefore || (await dispatch(standsByNow(orderId)));
      // Only its details tell whether it is paid.
      const hasPaid = stands && isPaid(await getOrderDetails(customerId, orderId));
      if (!isSameSession()) return { how: 'late' };
      if (hasPaid) return { how: 'paid', status };
      return stands && !stoodBefore ? { how: 'pending', status } : answer;
    } catch {
      return isSameSession() ? { how: 'unknown', status: answer.status } : { how: 'late' };
    }
  };

/** Answers how to show the provider's page. */
const preparePage = async (
  payment: Payment,
  customerId: CustomerNumber,
): Promise<AppThunk<Promise<PageAnswer>>> => {
  const { orderId } = payment;
  if ('preferenceId' in payment) {
    const { preferenceId } = payment;
    const initPoint = await getInitPoint({ preferenceId });
    if (!initPoint) throw new Error('preference: It has no checkout');
    return askWebCheckout({ preferenceId, initPoint, orderId });
  }
  const { gateway, amount, storeId, customer, orderType, title } = payment.charge;
  const charge = {
    orderId,
    storeId: String(storeId ?? ''),
    customer: {
      email: customer?.email ?? '',
      firstName: customer?.firstname ?? '',
      lastName: customer?.lastname ?? '',
    },
  };
  if (gateway === Gateway.STRIPE) {
    const secret = await beginCardPayment({ ...charge, amount: String(amount) }, customerId);
    return askCardSheet(secret, orderId);
  }
  const { preference_id, init_point } = await paymentsService.createPreference({
    ...charge,
    title,
    price: String(amount),
    orderType: orderType ?? OrderType.ECOMMERCE,
  });
  return askWebCheckout({ preferenceId: preference_id, initPoint: init_point, orderId });
};
