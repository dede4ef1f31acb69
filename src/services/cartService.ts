import type { CartId, CartTotals } from '@/domain/cart';
import type { CustomerRecordId } from '@/domain/customer';
import { type LogContext, logWarning } from '@/utils/logger';
import { CART } from '@/utils/logSteps';
import { finalizeSizebayOrder, setSizebayShopingCart } from './fitAdviceService';
import {
  isSuccess,
  isTurnedDown,
  isUnanswered,
  lookUp,
  RefusedRequest,
  readJson,
  readSomething,
  receive,
  type ServiceRequest,
  send,
} from './request';

/** A line as the server keeps it. */
export interface ServerCartLine {
  itemId: number;
  sku: string;
  qty: number;
  name?: string;
  price?: number;
}

/** Null when the server has no such thing (any more), undefined when it refuses for another reason. */
type Found<Answer> = Promise<Answer | null | undefined>;

/** What an answer must have been to count: anything else would be a write that didn't happen. */
export const isAccepted = <Answer>(answer: Answer | null | undefined): answer is Answer =>
  answer !== null && answer !== undefined;

/** The names of the top level only: `custom_totals` becomes `customTotals`, what it holds stays. */
const normalizeTocamelCase = <Answer extends object>(answer: object): Answer =>
  Object.fromEntries(
    Object.entries(answer).map(([name, value]) => [
      name.replace(/_+([^_]?)/g, (_, first: string) => first.toUpperCase()),
      value,
    ]),
  ) as Answer;

interface CartRequest extends Pick<ServiceRequest, 'method' | 'path' | 'body' | 'answers'> {
  /** What the log says besides the step, should there be no answer. */
  log: LogContext & { step: string };
  failure?: string;
  /** Whoever can try again later hears that the server failed: that is no refusal. */
  isRepeatable?: boolean;
  /** The statuses besides 404 that say that there is no such thing, once they have come twice. */
  gone?: number[];
}

const ask = async <Answer>(
  {
    log,
    failure = `Error request ${log.step}: `,
    isRepeatable,
    gone = [],
    ...details
  }: CartRequest,
  read: (response: Response) => Promise<Answer> = readJson,
): Found<Answer> => {
  const sendIt = () => receive({ answers: [200], ...details }, read);
  try {
    return await sendIt().catch((error) => {
      if (error instanceof RefusedRequest && gone.includes(error.status)) return sendIt();
      throw error;
    });
  } catch (error) {
    // What was sent may be done all the same.
    const isOpen = isUnanswered(error);
    const hasFailed = isRepeatable && !isTurnedDown(error);
    if (error instanceof RefusedRequest && !isOpen && !hasFailed)
      return [404, ...gone].includes(error.status) ? null : undefined;
    // The log collector knows the cart's failures by this spelling.
    logWarning({ messsage: `${failure}${error}`, error, ...log });
    throw error;
  }
};

/** A line that was changed or removed may be answered with nothing at all. */
const changeLine = (details: CartRequest): Found<unknown> =>
  ask({ ...details, answers: [200, 204] }, async (response) =>
    response.status === 204 ? true : readSomething(response),
  );

/** For a customer, or for a visitor. */
export const createCart = (customerId?: CustomerRecordId): Found<CartId> =>
  ask({
    method: 'POST',
    path: customerId ? `/v1/customers/${customerId}/carts` : '/v1/carts',
    log: { step: CART.CREATE_NEW_CART, customerId },
    failure: 'Error request creating new cart: ',
  });

/** What the answer tells of the line, if it tells anything. */
interface AddedLine {
  item_id?: number;
  /** With the pieces that were there before. */
  qty?: number;
}

export const addItemToCart = (
  item: { sku?: string; qty?: number },
  cartId: CartId,
): Found<AddedLine> =>
  ask({
    isRepeatable: true,
    method: 'POST',
    path: `/v1/carts/${cartId}/items`,
    body: { cartItem: { sku: item.sku, qty: item.qty, quote_id: cartId } },
    log: { step: CART.ADD_ITEM_TO_CART, cartId, item },
  });

export const updateCartItemQuantity = (
  itemId: number,
  qty: number,
  cartId: CartId,
): Found<unknown> =>
  changeLine({
    method: 'PUT',
    path: `/v1/carts/${cartId}/items/${itemId}`,
    body: { cartItem: { qty, quote_id: cartId } },
    isRepeatable: true,
    log: { step: CART.UPDATE_CART_ITEMS_QUANTITY, cartId, itemId, qty },
  });

export const getTotalizedCart = (
  cartId: CartId,
  { hasDevolutionGuide = false, useCredit = false }: CartTotalsOptions = {},
): Found<CartTotals> =>
  ask(
    {
      path:
        `/v1/api-composer/carts/${cartId}/totals` +
        `?has_devolution_guide=${hasDevolutionGuide}&use_credit=${useCredit}`,
      log: { step: CART.GET_CART_TOTALS, cartId, hasDevolutionGuide },
    },
    async (response) => {
      const cart_total_header = response.headers.get('cart-total') ?? undefined;
      return normalizeTocamelCase({
        ...(await readSomething<object>(response)),
        cart_total_header,
      });
    },
  );

export interface CartTotalsOptions {
  hasDevolutionGuide?: boolean;
  useCredit?: boolean;
}

const linesOf = (cartId: CartId) => `/v1/carts/${cartId}/items`;

/** The number of pieces may be a text, to which nothing could be added. */
const readLines = (lines: object[]): ServerCartLine[] =>
  lines
    .map(normalizeTocamelCase<ServerCartLine>)
    .map((line) => ({ ...line, qty: Number(line.qty) }));

export const getCartItems = (cartId: CartId): Found<ServerCartLine[]> =>
  ask(
    {
      path: linesOf(cartId),
      // A cart that has expired needn't answer 404.
      gone: [400, 403, 410],
      log: { step: CART.GET_CART_ITEMS, cartId },
    },
    async (response) => readLines(await readSomething(response)),
  );

/** For who can try again later, and hears why they are kept back. With a visitor's `token`, she asks as one. */
export const findCartItems = async (
  cartId: CartId,
  token?: string,
): Promise<ServerCartLine[] | null> => {
  const lines = await lookUp<object[]>({ path: linesOf(cartId), token });
  return lines && readLines(lines);
};

export const removeItemFromCart = (cartId: CartId, itemId: number): Found<unknown> =>
  changeLine({
    method: 'DELETE',
    path: `/v1/carts/${cartId}/items/${itemId}`,
    log: { step: CART.REMOVE_ITEM_FROM_CART, cartId, itemId },
  });

/** Gives a visitor's cart to the customer who has signed in. Sent twice, her bag might take it in twice. */
export const applyCartToUser = (
  cartId: CartId,
  customerId: CustomerRecordId,
  storeId: number,
): Found<unknown> =>
  ask(
    {
      method: 'PUT',
      path: `/v1/carts/${cartId}`,
      body: { customerId, storeId },
      answers: isSuccess,
      log: { step: CART.APPLY_CART_TO_USER, cartId, customerId, storeId },
    },
    async () => true,
  );

/** The cart that the signed-in customer used last, on any device. */
export const getLastActiveCart = (): Found<{ id: CartId }> =>
  ask({ path: '/v1/carts/mine', log: { step: CART.GET_LAST_ACTIVE_CART } });

/** Whether the server did it; nothing when it couldn't say. */
const changeCoupon = async (
  method: 'PUT' | 'DELETE',
  path: string,
): Promise<boolean | undefined> => {
  try {
    await send({ method, path, answers: [200] });
    return true;
  } catch (error) {
    if (!(error instanceof RefusedRequest)) throw error;
    return isTurnedDown(error) ? false : undefined;
  }
};

export const applyCouponToCart = (cartId: CartId, code: string) =>
  changeCoupon('PUT', `/v1/carts/${cartId}/coupons/${encodeURIComponent(code)}`);

export const removeCouponsFromCart = (cartId: CartId) =>
  changeCoupon('DELETE', `/v1/carts/${cartId}/coupons`);

export const cartService = {
  createCart,
  addItemToCart,
  updateCartItemQuantity,
  getCartItems,
  findCartItems,
  getTotalizedCart,
  removeItemFromCart,
  applyCartToUser,
  applyCouponToCart,
  getLastActiveCart,
  removeCouponsFromCart,
  setSizebayShopingCart,
  finalizeSizebayOrder,
};
