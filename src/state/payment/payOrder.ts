import type { PaymentGateway } from '@/config/remoteConfig';
import { isCreditFee } from '@/domain/orderAmounts';
import { type OrderItem, toPaymentDetail } from '@/domain/orderDocument';
import type { OrderDetails, OrderHistoryEntry } from '@/domain/orderHistory';
import { getOrderStep, isBrokenOff } from '@/domain/orderProgress';
import { Gateway } from '@/domain/payment';
import { findSurplus, type Piece } from '@/domain/pieces';
import { lookIfAllowed } from '@/services/request';
import { selectCart } from '@/state/cart/cartSelectors';
import { fetchOrderDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { selectOpenOrder } from '@/state/myOrdersData/myOrdersDataSelectors';
import { myOrderScheduleUpdateStatus } from '@/state/myOrdersData/myOrdersDataSlice';
import type { KnownOrder } from '@/state/order/orderCourse';
import { areSamePurchase, beginRecord, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { readGMT_0Date } from '@/utils/dates';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { askToGoOn } from '@/utils/questions';
import { showToastError } from '@/utils/toast';
import { settleDoubts } from './doubts';
import { followOrder } from './followOrder';
import { hearOfOrder } from './hearOfOrder';
import { findBought } from './inside/boughtElsewhere';
import { findStanding, hasVoucher } from './orderStanding';
import { isUnsure, PAYMENT_FAILURES, type PaymentOutcome, takePayment } from './takePayment';

const FAILURES = {
  ...PAYMENT_FAILURES,
  unknown: 'No pudimos confirmar tu pago. Revisa tu pedido en un momento.',
  ended: 'Este pedido ya no se puede pagar: venció o fue cancelado.',
};
/** The shop hears of most payments within seconds. */
const PAUSES_MS = [0, 1000, 3000, 6000, 12_000];

interface UnpaidOrder {
  orderId: OrderHistoryEntry['magento_order_id'];
  /** An order has one once the web checkout was open for it. */
  preferenceId?: OrderDetails['mercado_pago_preference_id'];
  isWanted: () => boolean;
}

/** Opens the payment of an order of hers once more, and shows what became of it. */
export const payOrder =
  (unpaid: UnpaidOrder): AppThunk<Promise<PaymentOutcome>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    let sent = await orders.findOrder(unpaid.orderId);
    if (!sent) {
      try {
        sent = await recordFromHistory(unpaid.orderId, getState());
      } catch (error) {
        return orders.isHere() ? dispatch(tellNotOpened(error)) : { how: 'late' };
      }
      // The card sheet asks the record what it is for.
      await orders.remember(sent);
    }
    const payment = await dispatch(payAgain(sent, unpaid));
    const { how } = payment;
    const isTaken = how === 'paid' || how === 'pending';
    // Its own page tells her.
    if (isTaken || sent.replacedBy !== undefined) {
      await orders.update(sent, { seen: isTaken ? 'told' : sent.seen });
    }
    if (how === 'late') return payment;
    if (payment.how === 'notOpened') dispatch(tellNotOpened(payment.error));
    else if (FAILURES[how]) showToastError(FAILURES[how]);
    void dispatch(followOrder(sent));
    if (how === 'paid' && selectOpenOrder(getState(), unpaid.orderId)) {
      dispatch(myOrderScheduleUpdateStatus('CONFIRMED'));
    }
    if (how === 'refused' || how === 'ended' || how === 'pending' || isUnsure(payment)) {
      void dispatch(followPayment(unpaid.orderId));
    }
    return payment;
  };

const tellNotOpened =
  (error: unknown): AppThunk<PaymentOutcome> =>
  (_dispatch, getState) => {
    showToastError(FAILURES.notOpened);
    logWarning({
      messsage: `Error getting init point: ${error}`,
      step: ORDER.CHANGE_PAYMENT,
      customerId: selectUserCustomerId(getState()),
    });
    CrashReporter.recordError('getInitPointThunk', error);
    return { how: 'notOpened', error };
  };

/** She may have paid it already, elsewhere or on a page that never answered. */
const payAgain =
  (known: KnownOrder, unpaid: UnpaidOrder, hasAgreed = false): AppThunk<Promise<PaymentOutcome>> =>
  async (dispatch, getState) => {
    const { orderId, preferenceId, isWanted } = unpaid;
    const orders = sentOrdersOf(known.customerId);
    const standing = await findStanding(known, orders);
    const sent = 'sent' in standing ? standing.sent : known;
    if (standing.how === 'none') {
      // It would take the place of the order that she has gone on to.
      if (!isWanted()) return { how: 'late' };
      // It may have ended while she looked at it, and a provider would take her money all the same.
      const details = await dispatch(fetchOrderDetails(orderId, { isTold: false }));
      if (!orders.isHere() || !isWanted()) return { how: 'late' };
      // Also while somebody else reads it anew, the page still says what it said before.
      if (details.how !== 'done') {
        return { how: 'notOpened', error: 'error' in details ? details.error : details.how };
      }
      if (isBrokenOff(details.answer.order)) {
        showToastError(FAILURES.ended);
        return { how: 'late' };
      }
    }
    if (standing.how === 'placed') {
      await dispatch(hearOfOrder(sent, standing));
      if (sent.stage === 'paid') return { how: 'paid' };
    }
    const isReplaced =
      !hasAgreed &&
      (sent.replacedBy !== undefined ||
        (await wasBoughtElsewhere(sent, selectOpenOrder(getState(), orderId))));
    if (!hasAgreed && (isReplaced || sent.stage === 'reviewed')) {
      // What her money may be taken for twice is her choice.
      const isAgreed =
        isWanted() &&
        (!isReplaced || (await wantsBoth())) &&
        (sent.stage !== 'reviewed' || (await wantsAgain()));
      if (!isAgreed || !orders.isHere()) return { how: 'late' };
      // While she pays it, the shop may tell before the provider does that she has both.
      if (sent.replacedBy !== undefined) await orders.update(sent, { seen: 'told' });
      // It may have been paid or have ended before she answered.
      return dispatch(payAgain(sent, unpaid, true));
    }
    const earlier = await dispatch(
      settleDoubts((one) => one.key === sent.key || areSamePurchase(one, sent), isWanted),
    );
    if (!orders.isHere() || !isWanted()) return { how: 'late' };
    if (!earlier) {
      return dispatch(takePayment({ sent, preferenceId, isWanted }));
    }
    // This order or one like it: only the first can't be paid any more.
    if (earlier.how === 'ended') return dispatch(payAgain(sent, unpaid, true));
    if (earlier.how === 'unknown') return { how: 'unknown' };
    if (earlier.sent.key === sent.key) {
      return { how: earlier.sent.stage === 'paid' ? 'paid' : 'pending' };
    }
    // She has bought the same with another order, which is confirmed.
    void dispatch(followOrder(earlier.sent));
    return { how: 'late' };
  };

/** Two phones can order the same bag, one soon after the other, and she may have paid the earlier order. */
const SAME_BAG_SECONDS = 60 * 60;

/**
 * Whether other orders have all that is in this one: another phone may have made either. What can't be read
 * keeps nobody from paying.
 */
const wasBoughtElsewhere = async (
  { customerId, orderId }: KnownOrder,
  details: OrderDetails | null,
): Promise<boolean> => {
  const placedAt = readGMT_0Date(details?.order_date);
  const goods = (details?.products ?? []).filter((product) => !isCreditFee(product));
  if (!placedAt || goods.length === 0) return false;
  const sentAt = Math.floor(placedAt.getTime() / 1000) - SAME_BAG_SECONDS;
  const bought = await findBought({ customerId, orderId, sentAt }).catch(() => []);
  return findSurplus(goods.map(toPiece), bought.map(toPiece)).length === 0;
};

/** Another size is for somebody else. */
const toPiece = ({ id_art, size_label, qty_ordered }: OrderDetails['products'][number]): Piece => ({
  sku: `${id_art} ${size_label}`,
  qty: qty_ordered,
});

/** Another order may have taken this one's place, or only have had the same cart, and be for something else. */
export const ALSO_COMPLETED = {
  title: 'También completaste otro pedido',
  message: 'Revisa en Mis pedidos que no sea la misma compra, para no pagarla dos veces.',
};

const wantsBoth = () =>
  askToGoOn({
    ...ALSO_COMPLETED,
    no: 'Volver',
    yes: 'Pagar este',
  });

/** A voucher that she doesn't use costs nothing; a card that is still looked into may be charged as well. */
const wantsAgain = () =>
  askToGoOn({
    title: 'Tu pago está en revisión',
    message: 'Si pagas otra vez y también se aprueba el primero, pagarás dos veces este pedido.',
    no: 'Volver',
    yes: 'Pagar otra vez',
  });

/**
 * The record of an order that has none: all that is left to hear of is its payment. Another phone may have ordered
 * this very bag, which then loses the goods once they are paid. With a voucher, an order has closed its cart long
 * ago, and the same goods in her bag are others: they stay there where nobody may tell whether it has one.
 */
const recordFromHistory = async (
  orderId: UnpaidOrder['orderId'],
  state: RootState,
): Promise<KnownOrder> => {
  const details = selectOpenOrder(state, orderId);
  const { id: cartId, items: lines } = selectCart(state);
  const findPart = (payment_method: PaymentGateway) => {
    const part = details?.payment.find(
      (one) => one.payment_method.toLowerCase() === payment_method,
    );
    return part && { payment_method, amount: part.amount };
  };
  const part = findPart(Gateway.STRIPE) ??
    findPart(Gateway.MERCADOPAGO) ?? { payment_method: Gateway.MERCADOPAGO, amount: 0 };
  const items = (details?.products ?? []).map((product): OrderItem => {
    const product_id = String(product.id_art);
    const line = lines.find(
      ({ productId, attributes }) =>
        productId === product_id &&
        (!product.size_label || attributes.sizeLabel === String(product.size_label)),
    );
    return {
      ...{ product_id, sku: line?.sku ?? product_id, qty: product.qty_ordered },
      ...{ name: product.name, size_label: product.size_label },
      ...{ image_urls: [], size: null, price: '0', division: '', adjusted_prices: [] },
    };
  });
  const isAwaited =
    details !== null && (await lookIfAllowed('voucher', () => hasVoucher(details), undefined));
  const isInBag =
    isAwaited === false && items.some(({ sku }) => lines.some((line) => line.sku === sku));
  return {
    ...beginRecord(),
    customerId: selectUserCustomerId(state),
    ...{ kind: 'bag', orderId, seen: 'told', isRegistered: true },
    stage: isAwaited ? 'awaited' : 'unpaid',
    storeId: details?.store_id,
    nextCartId: isInBag ? cartId : undefined,
    document: {
      order: { items, total_amount: part.amount },
      payment_details: [toPaymentDetail(part)],
    },
  };
};

/** Why an unpaid order may need no payment: a bank looks into one, or she has completed another order. */
export type PaymentDoubt = 'inReview' | 'replaced';

/** The shop's answer doesn't say so. */
export const readPaymentDoubt =
  (orderId: UnpaidOrder['orderId']): AppThunk<Promise<PaymentDoubt | undefined>> =>
  async (_dispatch, getState) => {
    const sent = await sentOrdersOf(selectUserCustomerId(getState())).findOrder(orderId);
    if (sent?.stage === 'reviewed') return 'inReview';
    // Who has paid it since has chosen both. The shop may also hear late of a voucher from before.
    return sent?.replacedBy === undefined || sent.seen === 'told' ? undefined : 'replaced';
  };

/** While she looks at the order, it tells what the provider tells the shop. */
const followPayment =
  (orderId: UnpaidOrder['orderId']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    for (const pause of PAUSES_MS) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      if (!selectOpenOrder(getState(), orderId)) return;
      await dispatch(fetchOrderDetails(orderId, { isTold: false }));
      const order = selectOpenOrder(getState(), orderId);
      if (!order || getOrderStep(order)?.index !== 0) return;
    }
  };
