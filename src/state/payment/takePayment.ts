import { DELIVERY_STORE_ID, PLATFORM } from '@/config/constants';
import { OrderType } from '@/domain/orderCodes';
import { type OrderCustomer, toOrderCustomer } from '@/domain/orderDocument';
import { Gateway } from '@/domain/payment';
import { isMembership } from '@/domain/purchaseKinds';
import { getBuildNumber } from '@/platform/deviceInfo';
import { MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import { finishMercadoPagoFlow } from '@/state/mercadopago/mercadopagoSlice';
import { isStanding, type KnownOrder, placeBy } from '@/state/order/orderCourse';
import {
  areSamePurchase,
  findGatewayPayment,
  type SentOrders,
  sentOrdersOf,
} from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { handToProvider } from '@/state/stripe/stripeSlice';
import { selectUserCustomerData, selectUserCustomerId } from '@/state/user/userSelectors';
import { logInfo } from '@/utils/logger';
import { beginCardPayment } from './cardIntents';
import { hearOfOrder } from './hearOfOrder';
import { findPreference } from './inside/findPreference';
import { askCardSheet, askWebCheckout, type PageAnswer } from './inside/providerPages';
import { findStanding, isSettled } from './orderStanding';

/** `status` is the provider's own word. Without one, she may have paid before its page was closed. */
export type PaymentOutcome =
  | { how: 'paid'; status?: string }
  /** The order stands: a bank looks into the payment, or she has a voucher to pay with. */
  | { how: 'pending'; status?: string }
  /** She gave up, or the provider said no. The order waits, and can be paid again. */
  | { how: 'cancelled' | 'refused'; status?: string }
  /** There is no order to pay any more: its time was over, or the shop has given it up. */
  | { how: 'ended'; status: 'expired' }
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
  ended: 'Tu pago no se realizó. Inténtalo de nuevo.',
};

interface Payment {
  sent: KnownOrder;
  /** The one that the order's details name. */
  preferenceId?: string | null;
  /** Whoever has left meanwhile isn't taken to the provider's page. */
  isWanted: () => boolean;
}

/**
 * Takes the payment of an order that exists, writes down how that ended, and answers it. What follows
 * is up to the caller, who has asked about earlier pages with `settleDoubts`.
 *
 * The web checkout opens by itself. The card sheet needs a `<CardPayment />` in the flow, once and
 * above its steps, so that it is there for every step that takes a payment.
 *
 * To order something and pay it, call `buy`, which calls this.
 */
export const takePayment =
  ({ sent, preferenceId, isWanted }: Payment): AppThunk<Promise<PaymentOutcome>> =>
  async (dispatch) => {
    const { customerId } = sent;
    const orders = sentOrdersOf(customerId);
    const isCard = !preferenceId && findGatewayPayment(sent)?.payment_method === Gateway.STRIPE;
    const before = await orders.findSame(sent);
    const wasInDoubt = before?.isInDoubt === true;
    let answer: PageAnswer;
    dispatch(leaveWebCheckout());
    try {
      const open = await preparePage(
        { ...sent, preferenceId: preferenceId || before?.preferenceId },
        orders,
        isCard,
        sent.document.customer ?? dispatch(getBuyer()),
      );
      if (!orders.isHere() || !isWanted()) return { how: 'late' };
      await orders.update(sent, { wasPayable: true });
      // Our own chooser comes before the card sheet, and takes no money.
      if (!isCard) await orders.doubt(sent);
      answer = await dispatch(open);
    } catch (error) {
      return orders.isHere() ? { how: 'notOpened', error } : { how: 'late' };
    }
    if (!orders.isHere()) return { how: 'late' };
    const isTaken = ['paid', 'pending'].includes(answer.how);
    logInfo({
      message: `${isCard ? 'Stripe' : 'MercadoPago'} Checkout ${isTaken ? 'finished' : answer.how}`,
      orderId: sent.orderId,
      status: answer.status,
      customerId,
      os: PLATFORM,
      buildVersion: getBuildNumber(),
      ...(!preferenceId && { total: findGatewayPayment(sent)?.amount }),
    });
    if (answer.how === 'paid' || answer.how === 'pending') {
      const { unnamedIntent } = answer;
      await dispatch(hearOfOrder(sent, placeBy(sent, answer.status)));
      await orders.update(sent, { isInDoubt: false, ...(unnamedIntent && { unnamedIntent }) });
      return answer;
    }
    const last = { ...sent, ...(await orders.findSame(sent)) };
    // The provider's no is about this page alone.
    if (answer.status && last.isInDoubt) await orders.update(sent, { isInDoubt: wasInDoubt });
    const standing = await findStanding(last, orders);
    if (!orders.isHere()) return { how: 'late' };
    if (isSettled(sent, standing)) {
      await dispatch(hearOfOrder(sent, standing));
      return {
        how: standing.sent.stage === 'paid' ? 'paid' : 'pending',
        status: answer.status,
      };
    }
    if (!answer.status && standing.how === 'none') {
      await orders.update(sent, { isInDoubt: false });
      // She has paid the same with another order meanwhile, whose confirmation is about to open.
      const isBought = (await orders.read()).some(
        (one) => isStanding(one) && !one.seen && areSamePurchase(one, sent),
      );
      return isBought ? { how: 'cancelled' } : { how: 'ended', status: 'expired' };
    }
    return wasInDoubt && answer.how === 'cancelled' ? { how: 'cancelled' } : answer;
  };

/** A page that she left before it was drawn has told nobody that it is over. */
const leaveWebCheckout = (): AppThunk => (dispatch, getState) => {
  if (getState().mercadopago.flowStatus === MPStatus.OPEN) dispatch(finishMercadoPagoFlow({}));
};

/** She has chosen a card or cash. Answers whether the provider's sheet is still to be shown. */
export const handToSheet = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { orderId, paymentIntent } = getState().stripe;
  dispatch(handToProvider());
  const orders = sentOrdersOf(selectUserCustomerId(getState()));
  const sent = await orders.findOrder(orderId);
  if (!sent) return false;
  // While she chose, it may have been paid, or have ended, or she may have left.
  const standing = await findStanding(sent, orders);
  if (standing.how === 'none' || isSettled(sent, standing)) return false;
  if (getState().stripe.paymentIntent !== paymentIntent) return false;
  await orders.doubt(sent);
  return true;
};

/** Of an order from her history, or from before she signed out. */
const getBuyer = (): AppThunk<OrderCustomer> => (_dispatch, getState) =>
  getState().order.customer ?? toOrderCustomer(selectUserCustomerData(getState()));

/** How to show the provider's page. */
type Page = AppThunk<Promise<PageAnswer>>;

/** The provider charges what the order says, whatever is tapped meanwhile. */
const preparePage = async (
  sent: KnownOrder,
  orders: SentOrders,
  isCard: boolean,
  customer?: OrderCustomer,
): Promise<Page> => {
  const { orderId, document, storeId = document.delivery?.store_id ?? DELIVERY_STORE_ID } = sent;
  const amount = String(findGatewayPayment(sent)?.amount ?? 0);
  const charge = {
    orderId,
    storeId: String(storeId),
    customer: {
      email: customer?.email ?? '',
      firstName: customer?.firstname ?? '',
      lastName: customer?.lastname ?? '',
    },
  };
  if (isCard) return askCardSheet(await beginCardPayment(sent, { ...charge, amount }), orderId);
  const preference = await findPreference(sent, orders, {
    ...charge,
    price: amount,
    ...(isMembership(sent)
      ? { title: `Pago pedido Corvessa #${orderId}`, orderType: OrderType.ECOMMERCE }
      : {
          title: 'Pago pedido Corvessa',
          orderType: document.order?.order_type ?? OrderType.ECOMMERCE,
        }),
  });
  return askWebCheckout({ ...preference, orderId });
};
