import type { CartId } from '@/domain/cart';
import type { CustomerNumber } from '@/domain/customer';
import type { OrderDocument } from '@/domain/orderDocument';
import { isGatewayPayment } from '@/domain/payment';
import type { PurchaseKind } from '@/domain/purchaseKinds';
import { getServerTime } from '@/services/serverClock';
import type { CheckoutStoresState } from '@/state/checkoutStores/checkoutStoresInitialState';
import { turnOf } from '@/state/operations';
import { watchSession } from '@/utils/lateAnswers';
import { inTurn } from '@/utils/oneByOne';
import { deleteData, getData, STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';
import type { OrderId } from './orderInitialState';

/**
 * An order on its way. The device remembers one a cart until she has seen it confirmed, or the backend
 * says that there is none. So neither a lost answer nor a restart makes two orders of one.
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
  /** Its confirmation has been open, if only to say that the shop is at work. It is in the reports. */
  isShown?: boolean;
  /** She has left that page while the shop was still at work: only a failure leads there again. */
  isLeft?: boolean;
  /** When a provider's page was closed that didn't say whether she has paid. */
  leftPageAt?: number;
  /** What was sent of this cart before, and still counts if this is refused. */
  earlier?: SentOrder;
  choices?: OrderChoices;
}

/** What was chosen in the bag's checkout; the confirmation shows it. */
export interface OrderChoices
  extends Pick<CheckoutStoresState, 'checkoutType' | 'deliverySelected' | 'scheduleSelected'> {
  usePayOnStore: boolean;
}

export type KnownOrder = SentOrder & { orderId: OrderId };
const isKnown = (sent: SentOrder): sent is KnownOrder => sent.orderId !== undefined;

/** What is older would pass for this year's renewal. */
const KEPT_SECONDS = 31 * 24 * 60 * 60;
const isRecent = ({ sentAt }: SentOrder): boolean => sentAt > getServerTime() / 1000 - KEPT_SECONDS;

export const cartOf = ({ document }: SentOrder): CartId | undefined => document.order?.cart_id;
export const isOfCart = (sent: SentOrder, cartId: CartId | undefined): boolean =>
  String(cartOf(sent)) === String(cartId);

/**
 * The device forgets them when she signs out or her session expires. Until the app is closed, they are
 * here for her return.
 */
const lastKnown = new Map<CustomerNumber, { orders: SentOrder[]; isSameSession: () => boolean }>();

/**
 * Her orders on their way, one a cart. Begun with the operation that uses it: once she has signed out,
 * it writes nothing more.
 */
export const sentOrdersOf = (customerId: CustomerNumber) => {
  const isSameSession = watchSession();
  const { SENT_ORDER } = STORAGE_IDENTIFIERS;

  /** The newest first. */
  const read = async (): Promise<SentOrder[]> => {
    try {
      const all: unknown = JSON.parse((await getData(SENT_ORDER)) ?? '[]');
      const hers = Array.isArray(all) ? all.filter((sent) => sent.customerId === customerId) : [];
      if (hers.length > 0) return hers.filter(isRecent);
    } catch {
      // Whatever stands there is none of them.
    }
    const last = lastKnown.get(customerId);
    return last && !last.isSameSession() ? last.orders.filter(isRecent) : [];
  };

  const change = (next: (orders: SentOrder[]) => SentOrder[]): Promise<void> =>
    inTurn(SENT_ORDER, async () => {
      const orders = next(await read());
      if (!isSameSession()) return;
      lastKnown.set(customerId, { orders, isSameSession });
      if (orders.length > 0) await storeData(SENT_ORDER, JSON.stringify(orders));
      else await deleteData(SENT_ORDER).catch(() => {});
    });

  return {
    customerId,
    read,
    /** For whatever orders this cart, or decides what became of its order: one after another. */
    inTurn: <Result>(cartId: CartId | undefined, task: () => Promise<Result>): Promise<Result> =>
      inTurn(turnOf(`order of cart ${cartId}`), task),
    find: async (cartId: CartId | undefined): Promise<SentOrder | undefined> =>
      (await read()).find((sent) => isOfCart(sent, cartId)),
    findOrder: async (orderId: OrderId | undefined): Promise<KnownOrder | undefined> =>
      (await read()).filter(isKnown).find((sent) => sent.orderId === orderId),
    remember: (sent: SentOrder) =>
      change((orders) => [sent, ...orders.filter((other) => !isOfCart(other, cartOf(sent)))]),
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
