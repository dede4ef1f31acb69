import { SEMESTRALIDAD_ITEM_ID } from '@/config/constants';
import type { CartId } from '@/domain/cart';
import type { CustomerNumber } from '@/domain/customer';
import type { OrderItem } from '@/domain/orderDocument';
import { isGatewayPayment } from '@/domain/payment';
import type { Piece } from '@/domain/pieces';
import { isMembership } from '@/domain/purchaseKinds';
import { turnOf } from '@/state/operations';
import { changeBagNote } from '@/state/waitingGoods/waitingGoods';
import { readNotes, writeNote } from '@/utils/customerNotes';
import { watchSession } from '@/utils/lateAnswers';
import { inTurn } from '@/utils/oneByOne';
import { getServerTime } from '@/utils/serverClock';
import { forgetData, getData, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import {
  type Heard,
  hear,
  isKnownOrder,
  isStanding,
  type KnownOrder,
  type News,
  type SentOrder,
} from './orderCourse';
import type { OrderId } from './orderInitialState';

/** What is older would pass for this year's renewal. */
const KEPT_SECONDS = 31 * 24 * 60 * 60;
const isRecent = ({ sentAt }: SentOrder): boolean => sentAt > getServerTime() / 1000 - KEPT_SECONDS;

export const cartOf = ({ document }: SentOrder): CartId | undefined => document.order?.cart_id;
const isSameId = (one?: CartId | OrderId, other?: CartId | OrderId): boolean =>
  one !== undefined && String(one) === String(other);
export const isOfCart = (sent: SentOrder, cartId: CartId | undefined): boolean =>
  isSameId(cartOf(sent), cartId);
/** Made on another phone, and paid here from her orders: what the shop tells of it names no cart. */
export const isOfOtherPhone = (sent: SentOrder): boolean => cartOf(sent) === undefined;
/** Whether an order is of this cart, or of the one whose place this cart has taken. */
export const isOfBag = (sent: SentOrder, cartId: CartId | undefined): boolean =>
  isOfCart(sent, cartId) || isSameId(sent.nextCartId, cartId);
const isSame = (one: SentOrder, other: SentOrder): boolean => one.key === other.key;

type Purchase = Pick<SentOrder, 'kind' | 'document' | 'nextCartId'>;

/** Without the credit line's fee, which is in no bag. */
export const goodsOf = ({ document }: Pick<Purchase, 'document'>): OrderItem[] =>
  (document.order?.items ?? []).filter(({ product_id }) => product_id !== SEMESTRALIDAD_ITEM_ID);

/** For questions about an order that may be for other goods than those that she sees. */
export const nameGoods = (sent: SentOrder): string => {
  const [first, ...others] = goodsOf(sent);
  if (!first) return '';
  const size = sent.kind === 'bag' && first.size_label ? `, talla ${first.size_label}` : '';
  const pieces = first.qty > 1 ? `${first.qty} piezas de ` : '';
  return `${pieces}${first.name}${size}${others.length > 0 ? ` y ${others.length} más` : ''}`;
};

/** Whether she may be paying it once more. What she has seen confirmed, she means to buy again. */
export const mayBePaidAnew = (sent: SentOrder, other: Purchase): boolean =>
  areOfOneBag(sent, other) || (!sent.seen && areAlike(sent, other));

const areOfOneBag = (sent: SentOrder, other: Purchase): boolean =>
  isOfBag(sent, other.nextCartId ?? other.document.order?.cart_id);

/** Whether the one takes the other's place: a membership is no pair of shoes, though bought in the same cart. */
export const areSamePurchase = (sent: SentOrder, other: Purchase): boolean =>
  areAlike(sent, other) || (sent.kind === other.kind && areOfOneBag(sent, other));

/** The cart may be the same because she emptied it for a purchase of another kind. */
const areAlike = (sent: SentOrder, other: Purchase): boolean =>
  (isMembership(sent) && sent.kind === other.kind) ||
  goodsOf(sent).some((item) =>
    goodsOf(other).some(({ product_id }) => product_id === item.product_id),
  );

/** Of an order that is sent now. */
export const beginRecord = (): Pick<SentOrder, 'key' | 'stage' | 'sentAt'> => ({
  key: `${Date.now()} ${Math.random()}`,
  stage: 'sent',
  sentAt: Math.floor(getServerTime() / 1000),
});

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
    return JSON.parse(text ?? '[]');
  } catch {
    // Whatever stands there is none of them.
    return [];
  }
};

/**
 * Her orders on their way. Begun with the operation that uses it: once she has signed out,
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
      if (orders.length > 0) await storeRecord(SENT_ORDER, orders);
      else await forgetData(SENT_ORDER);
    });

  return {
    customerId,
    /** She is back: the device remembers them again. */
    takeBack: () => change((orders) => orders),
    /** Whether it is still she who uses the app. */
    isHere: isSameSession,
    read,
    /** For whatever orders something, or decides what became of an order: one after another. */
    inTurn: <Result>(task: () => Promise<Result>): Promise<Result> =>
      inTurn(turnOf('her orders'), task),
    findOfBag: async (cartId: CartId | undefined): Promise<SentOrder[]> =>
      (await read()).filter((sent) => isOfBag(sent, cartId)),
    findOrder: async (orderId: OrderId | undefined): Promise<KnownOrder | undefined> =>
      (await read()).filter(isKnownOrder).find((sent) => isSameId(sent.orderId, orderId)),
    /** As it is on record now. */
    findSame: async (sent: SentOrder): Promise<SentOrder | undefined> =>
      (await read()).find((one) => isSame(one, sent)),
    /** A shop may give a cart that is sent again the same id: then it is one order. */
    remember: (sent: SentOrder) =>
      change((orders) => [
        sent,
        ...orders.filter((one) => !isSame(one, sent) && !isSameId(one.orderId, sent.orderId)),
      ]),
    /** Changes what is named. Whatever else others have learned of it meanwhile stays. */
    update: (sent: SentOrder, fields: Partial<SentOrder>) =>
      change((orders) => orders.map((one) => (isSame(one, sent) ? { ...one, ...fields } : one))),
    /** Writes down what is heard of it. Answers nothing when it isn't on record any more. */
    hear: async (sent: SentOrder, news: News): Promise<Heard | undefined> => {
      let heard: Heard | undefined;
      await change((orders) =>
        orders.map((one) => {
          if (!isSame(one, sent)) return one;
          heard = hear(one, news);
          return heard.sent;
        }),
      );
      return heard;
    },
    /** Goods have come into another bag. She may still pay an earlier order of them: then they leave it. */
    moveGoods: (goods: Piece[], nextCartId: CartId) =>
      change((orders) =>
        orders.map((one) =>
          !isStanding(one) &&
          !isOfCart(one, nextCartId) &&
          goodsOf(one).some(({ sku }) => goods.some((piece) => piece.sku === sku))
            ? { ...one, nextCartId }
            : one,
        ),
      ),
    /** A provider's page is about to open for it, which puts it on record if it isn't. */
    doubt: (sent: SentOrder) =>
      change((orders) =>
        (orders.some((one) => isSame(one, sent)) ? orders : [sent, ...orders]).map((one) =>
          isSame(one, sent) ? { ...one, isInDoubt: true } : one,
        ),
      ),
    forget: async (sent: SentOrder) => {
      await change((orders) => orders.filter((one) => !isSame(one, sent)));
      if (!isSameSession()) return;
      // Where no order can take a bag along any more, what she takes out of it stays out.
      const left = await read();
      await changeBagNote(customerId, ({ waiting }) => ({
        waiting: waiting.filter(
          ({ isOpen, cartId }) => !isOpen || left.some((one) => isOfBag(one, cartId)),
        ),
      }));
    },
  };
};
export type SentOrders = ReturnType<typeof sentOrdersOf>;

export const findGatewayPayment = ({ document }: SentOrder) =>
  document.payment_details?.find(isGatewayPayment);

/** Nothing more is needed from her: the shop is about to register it, and to put its bag away. */
export const isAwaitingShop = (sent: SentOrder): boolean =>
  !sent.isRegistered &&
  sent.nextCartId === undefined &&
  (isStanding(sent) || !findGatewayPayment(sent));
