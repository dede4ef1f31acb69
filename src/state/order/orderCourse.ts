import type { AnalyticsCart, CartId } from '@/domain/cart';
import type { CustomerNumber } from '@/domain/customer';
import type { OrderDocument } from '@/domain/orderDocument';
import type { OrderDetails } from '@/domain/orderHistory';
import { IN_REVIEW, isApproved, isInReview } from '@/domain/payment';
import { isMembership, type PurchaseKind } from '@/domain/purchaseKinds';
import type { CheckoutStoresState } from '@/state/checkoutStores/checkoutStoresInitialState';
import type { OrderId } from './orderInitialState';

/**
 * What becomes of an order:
 * 1. "Pagar" puts it on record before it is sent: neither a lost answer nor a restart makes two of one (`buy`).
 * 2. A provider's page opens (`takePayment`). If she leaves it unpaid, her goods are in her bag again
 *    (`giveBagBack`), and "Pagar" leads to the same order.
 * 3. A page that never answered may have taken her money: she is asked before she pays again (`settleDoubts`).
 * 4. Once nothing more is needed from her, it stands: it takes the place of her other tries (`hearOfOrder`),
 *    and its confirmation opens (`confirmOrder`).
 * 5. The shop registers it, and puts its cart away (`fillNextBag`).
 * 6. When there is nothing more to tell her, its record goes. So it does when the order has failed: then her
 *    goods come back, unless the shop had registered it.
 *
 * All the while `followOrder` asks how it stands (`findStanding`), `hear` says what follows from the answer, and
 * `learnOfOrder` does it.
 */
export type OrderStage = (typeof STAGES)[number];

/** What is heard of an order never takes it back to one before, unless a card turns out to be a voucher. */
const STAGES = [
  /** No answer has come yet. */
  'sent',
  'unpaid',
  /** The shop won't begin its payment: "Pagar" makes a new order. */
  'refused',
  /** From here on it stands. She has a voucher, or pays in a store, or nothing was due to a provider. */
  'awaited',
  /** Her bank looks into the payment. */
  'reviewed',
  'paid',
] as const;

const rank = (stage: OrderStage): number => STAGES.indexOf(stage);
/** Whether nothing more is needed from her. */
export const isStanding = ({ stage }: Pick<SentOrder, 'stage'>): boolean =>
  rank(stage) >= rank('awaited');

/** The record of an order on its way. */
export interface SentOrder {
  /** Tells it from the others, also before the shop has given it an id. */
  key: string;
  kind: PurchaseKind;
  customerId: CustomerNumber;
  document: OrderDocument;
  storeId?: OrderDetails['store_id'];
  /** Seconds since 1970, by the backend's clock. */
  sentAt: number;
  /** Absent while no answer has told it. */
  orderId?: OrderId;
  stage: OrderStage;
  /** With what its web checkout opens. */
  preferenceId?: string;
  /** The card payment in review of which nobody could say yet whether it is a voucher. */
  unnamedIntent?: string;
  /**
   * What its confirmation has told her: that the shop has it and is at work, which page she may have
   * left since, or how that ended.
   */
  seen?: 'accepted' | 'left' | 'told';
  report?: PurchaseReport;
  /** The shop has registered it, and all that follows from that is done. */
  isRegistered?: boolean;
  /** A provider has been asked for its payment, and was ready to take it. */
  wasPayable?: boolean;
  /** A provider's page was opened for it that hasn't answered, so she may have paid, whatever its stage. */
  isInDoubt?: boolean;
  /** Another order of the same purchase stands. */
  replacedBy?: OrderId;
  /**
   * The cart that has its goods since she came back without having paid: its own, where the shop had left that
   * open. What closes it later may be another phone that buys it.
   */
  nextCartId?: CartId;
  choices?: OrderChoices;
  /** When the membership ends that it renews, as the shop named it then. */
  renews?: string;
}

/** What was known while she bought, and can't be told afterwards. */
export interface PurchaseReport {
  cartInfo: AnalyticsCart;
  /** Names her to the fit-advice service. */
  adviceSession: string;
}

/** What was chosen in the bag's checkout; the confirmation shows it. */
export interface OrderChoices
  extends Pick<CheckoutStoresState, 'checkoutType' | 'deliverySelected' | 'scheduleSelected'> {
  usePayOnStore: boolean;
}

export type KnownOrder = SentOrder & { orderId: OrderId };
export const isKnownOrder = (sent: SentOrder): sent is KnownOrder => sent.orderId !== undefined;

/** How an order stands, as the shop or a provider says. */
export type OrderStanding =
  /** There is none, or it has failed. `hasExpired`: it stood, and nobody paid it in time. */
  | { how: 'none'; hasExpired?: boolean }
  /** Nothing proves that it is paid. */
  | { how: 'unpaid'; sent: KnownOrder }
  /**
   * Nothing more is needed from her. `isFinal`: the shop says so, not only a provider. `isPaid`: the shop
   * has the money, which a till may take weeks later. `isNumberless`: the shop still works on it.
   */
  | { how: 'placed'; sent: KnownOrder; isFinal?: boolean; isPaid?: boolean; isNumberless?: boolean }
  /** Its answer was lost, and her orders can't be read now: nothing may be ordered in its place. */
  | { how: 'unknown' };

export type News = OrderStanding | { how: 'refused' };

/** By a provider's word for a payment that it has taken; a voucher needs none. */
export const stageOf = (status?: string): OrderStage => {
  if (isApproved(status)) return 'paid';
  return isInReview(status) ? 'reviewed' : 'awaited';
};
const WORDS: Partial<Record<OrderStage, string>> = { paid: 'approved', reviewed: IN_REVIEW };
/** The other way round, for the order's confirmation. */
export const toPaymentStatus = ({ stage }: SentOrder): string | undefined => WORDS[stage];

/** The provider's own answer, which comes before the shop's. */
export const placeBy = (sent: KnownOrder, status?: string): News => ({
  how: 'placed',
  sent: { ...sent, stage: stageOf(status) },
});

/** What is still to be told of an order, and whether anything more is to be heard of it. */
export type OrderEnd =
  /** It isn't known yet: it stays on record, and is asked for again. */
  | 'open'
  /** It stands, and its confirmation opens. That page, too, asks until it knows the end. */
  | 'confirmed'
  /** She has seen it accepted, and it failed after all: the same page says so. */
  | 'failed'
  /** She has left while the shop was at work: a toast tells her its number. */
  | 'registered'
  /** She knows it, but not whether her payment went through: a toast tells her that it did. */
  | 'cleared'
  /** She counts on it, or may do so, and reads that it wasn't paid, or that she was charged in vain. */
  | 'unpaid'
  /** It is paid, though another order has taken its place: she reads that she has both. */
  | 'twice'
  /** There is nothing to tell. */
  | 'over';

/** Whether its record has done its work. */
export const isOver = (end: OrderEnd): boolean => !['open', 'confirmed', 'failed'].includes(end);

export interface Heard {
  before: SentOrder;
  sent: SentOrder;
  end: OrderEnd;
}

export const hear = (before: SentOrder, news: News): Heard => {
  const sent = { ...before, ...findChanges(before, news) };
  // What clears up a doubt is news to her.
  return { before, sent, end: findEnd({ ...sent, isInDoubt: before.isInDoubt }, news) };
};

const findChanges = (before: SentOrder, news: News): Partial<SentOrder> => {
  const stage = findStage(news) ?? before.stage;
  if (rank(stage) <= rank(before.stage)) return {};
  if (isStanding(before) || !isStanding({ stage })) return { stage };
  // The shop is about to put its own cart away.
  const isOwn = before.nextCartId === before.document.order?.cart_id;
  return { stage, isInDoubt: false, ...(isOwn && { nextCartId: undefined }) };
};

const findStage = (news: News): OrderStage | undefined => {
  if (news.how === 'placed') return news.isPaid ? 'paid' : news.sent.stage;
  return news.how === 'refused' ? 'refused' : undefined;
};

const findEnd = (sent: SentOrder, news: News): OrderEnd => {
  const { seen, isInDoubt } = sent;
  const isKept = isMembership(sent);
  switch (news.how) {
    case 'unknown':
    case 'unpaid':
    case 'refused':
      return 'open';
    case 'placed':
      // Who has paid it from her orders knows that she has both.
      if (sent.replacedBy !== undefined && !(news.isPaid && seen === 'told')) {
        return news.isPaid ? 'twice' : 'open';
      }
      if (!seen) return 'confirmed';
      // Its page doesn't wait for the money, which may come from a till weeks later.
      if (isKept && !news.isPaid) return 'open';
      if (isKept) return isInDoubt ? 'cleared' : 'over';
      if (seen === 'accepted') return 'confirmed';
      // The shop may still speak of the voucher that she had before she paid by card.
      if (!news.isFinal || ((isInDoubt || rank(sent.stage) > rank('awaited')) && !news.isPaid)) {
        return 'open';
      }
      if (seen !== 'left') return isInDoubt ? 'cleared' : 'over';
      return news.isNumberless ? 'open' : 'registered';
    case 'none':
      if (isInDoubt) return 'unpaid';
      // Who was charged has to hear of it.
      if (sent.stage !== 'paid' && (news.hasExpired || (!seen && !isStanding(sent)))) return 'over';
      return !isKept && seen === 'accepted' ? 'failed' : 'unpaid';
  }
};
