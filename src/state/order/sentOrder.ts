import type { CartId } from '@/domain/cart';
import type { CustomerNumber } from '@/domain/customer';
import type { OrderDocument } from '@/domain/orderDocument';
import { isGatewayPayment } from '@/domain/payment';
import type { Piece } from '@/domain/pieces';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { getServerTime } from '@/services/serverClock';
import type { CartState } from '@/state/cart/cartInitialState';
import type { CheckoutStoresState } from '@/state/checkoutStores/checkoutStoresInitialState';
import { turnOf } from '@/state/operations';
import { readNotes, writeNote } from '@/utils/customerNotes';
import { watchSession } from '@/utils/lateAnswers';
import { inTurn } from '@/utils/oneByOne';
import { deleteData, getData, STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';
import type { OrderId } from './orderInitialState';

/**
 * An order on its way. The device remembers one a cart until there is nothing more to hear of it. So neither a lost answer nor a restart makes two orders of one.
 */
export interface SentOrder {
  kind: PurchaseKind;
  customerId: CustomerNumber;
  document: OrderDocument;
  /** Seconds since 1970, by the backend's clock. */
  sentAt: number;
  /** Absent while no answer has told it. */
  orderId?: OrderId;
  /** Nothing more is needed from her: it is paid, or will be in a store. */
  isComplete?: boolean;
  /** What the payment's provider said last. */
  paymentStatus?: string;
  /**
   * What its confirmation has told her: that the shop has it and is at work, which page she may have
   * left since, or how that ended.
   */
  seen?: 'accepted' | 'left' | 'told';
  /** What came into its bag afterwards. The shop puts the whole bag away: these belong to the next one. */
  surplus?: Piece[];
  /** Which of its goods have been in the bag since they were paid. What she took out and put back is new. */
  kept?: Piece[];
  report?: PurchaseReport;
  /** The shop has registered it, and all that follows from that is done. */
  isRegistered?: boolean;
  /** When a provider's page was closed that didn't say whether she has paid. */
  leftPageAt?: number;
  /** The card payment begun last, by a number that is no secret. Its end may be unknown. */
  cardPayment?: { id: string; begunAt: number };
  /** What was sent of this cart before, and still counts if this is refused. */
  earlier?: SentOrder;
  choices?: OrderChoices;
}

/** What was known while she bought, and can't be told afterwards. */
export interface PurchaseReport {
  cartInfo: CartState['analytics']['cartInfo'];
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

/** What is older would pass for this year's renewal. */
const KEPT_SECONDS = 31 * 24 * 60 * 60;
const isRecent = ({ sentAt }: SentOrder): boolean => sentAt > getServerTime() / 1000 - KEPT_SECONDS;

export const cartOf = ({ document }: SentOrder): CartId | undefined => document.order?.cart_id;
export const isOfCart = (sent: SentOrder, cartId: CartId | undefined): boolean =>
  String(cartOf(sent)) === String(cartId);
const isSame = (one: SentOrder, other: SentOrder): boolean =>
  isOfCart(one, cartOf(other)) && one.sentAt === other.sentAt;

/**
 * The device forgets them when she signs out or her session expires. What stays for her return says
 * nothing of who she is or where she lives.
 */
const PERSONAL = [
  'customer',
  'billing_address',
  'shipping_address',
  'address',
  'city',
  'adviceSession',
];
const withoutPerson = (orders: SentOrder[]): string =>
  JSON.stringify(orders, (key, value) => (PERSONAL.includes(key) ? undefined : value));

const parse = (text: string | null | undefined): SentOrder[] => {
  try {
    const orders: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(orders) ? orders : [];
  } catch {
    // Whatever stands there is none of them.
    return [];
  }
};

/**
 * Her orders on their way, one a cart. Begun with the operation that uses it: once she has signed out,
 * it writes nothing more.
 */
export const sentOrdersOf = (customerId: CustomerNumber) => {
  const isSameSession = watchSession();
  const { SENT_ORDER, LEFT_ORDERS } = STORAGE_IDENTIFIERS;

  /** The newest first. */
  const read = async (): Promise<SentOrder[]> => {
    const hers = parse(await getData(SENT_ORDER)).filter((sent) => sent.customerId === customerId);
    const orders = hers.length > 0 ? hers : parse((await readNotes(LEFT_ORDERS))?.[customerId]);
    return orders.filter(isRecent);
  };

  const change = (next: (orders: SentOrder[]) => SentOrder[]): Promise<void> =>
    inTurn(SENT_ORDER, async () => {
      const orders = next(await read());
      if (!isSameSession()) return;
      await writeNote(LEFT_ORDERS, customerId, withoutPerson(orders));
      if (orders.length > 0) await storeData(SENT_ORDER, JSON.stringify(orders));
      else await deleteData(SENT_ORDER).catch(() => {});
    });

  return {
    customerId,
    /** She is back: the device remembers them again. */
    takeBack: () => change((orders) => orders),
    /** Whether it is still she who uses the app. */
    isHere: isSameSession,
    read,
    /** For whatever orders this cart, or decides what became of its order: one after another. */
    inTurn: <Result>(cartId: CartId | undefined, task: () => Promise<Result>): Promise<Result> =>
      inTurn(turnOf(`order of cart ${cartId}`), task),
    find: async (cartId: CartId | undefined): Promise<SentOrder | undefined> =>
      (await read()).find((sent) => isOfCart(sent, cartId)),
    findOrder: async (orderId: OrderId | undefined): Promise<KnownOrder | undefined> =>
      (await read()).filter(isKnownOrder).find((sent) => sent.orderId === orderId),
    /** As it is on record now, unless she has ordered something else with this cart. */
    findSame: async (sent: SentOrder): Promise<SentOrder | undefined> =>
      (await read()).find((one) => isSame(one, sent)),
    remember: (sent: SentOrder) =>
      change((orders) => [sent, ...orders.filter((other) => !isOfCart(other, cartOf(sent)))]),
    /** Changes what is named. Whatever else others have learned of it meanwhile stays. */
    update: (sent: SentOrder, fields: Partial<SentOrder>) =>
      change((orders) => orders.map((one) => (isSame(one, sent) ? { ...one, ...fields } : one))),
    /** The backend has said what became of it. Its cart may have been ordered anew meanwhile. */
    forget: (sent: SentOrder) =>
      change((orders) =>
        orders.filter((other) => !isOfCart(other, cartOf(sent)) || other.orderId !== sent.orderId),
      ),
  };
};
export type SentOrders = ReturnType<typeof sentOrdersOf>;

export const isPlaced = (status: string | null): boolean =>
  status !== null && status !== 'PENDING' && status !== 'FAILED';

export const findGatewayPayment = ({ document }: SentOrder) =>
  document.payment_details?.find(isGatewayPayment);

/** Whether the order stands: one that nobody has to pay now is "PENDING" only for a moment. */
export const isOrdered = (sent: SentOrder, status: string | null): boolean =>
  isPlaced(status) ||
  (status === 'PENDING' && (sent.isComplete === true || !findGatewayPayment(sent)));
