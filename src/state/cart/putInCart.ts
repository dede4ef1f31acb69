import type { CartId, NewCartItem } from '@/domain/cart';
import { CartError, checkCartRestrictions, tellTooMany } from '@/domain/cartRestrictions';
import { cartService } from '@/services/cartService';
import { isUnanswered } from '@/services/request';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { askTwice, currentCart, lookIntoCart, replaceCart, startCart } from './cartAccess';
import { selectCart, selectCartId } from './cartSelectors';

interface Attempt {
  /** Fails when the item is not in the bag afterwards. */
  put: AppThunk<Promise<true>>;
  /** Whether it is there although the answer was lost. */
  find: () => Promise<true | undefined>;
}

/** An attempt to put an item into the bag. */
export const putInCart = (item: NewCartItem): Attempt => {
  let posted: { cartId: CartId; before: number; isSure: boolean } | undefined;
  let trouble: unknown;

  const post =
    (cartId: CartId, told: Lines): AppThunk<Promise<boolean>> =>
    async (_dispatch, getState) => {
      const before = countPieces(told ?? selectCart(getState()).items, item);
      const isSure = Boolean(told);
      posted = { cartId, before, isSure };
      const line = await cartService.addItemToCart(item, cartId).catch((error) => {
        if (isUnanswered(error)) throw error;
        // Some servers are in trouble just because they have lost the cart.
        trouble = error;
      });
      if (!line) return false;
      const { item_id, qty } = line;
      const wanted = before + Number(item.qty);
      if (isSure && item_id !== undefined && Number(qty) > wanted) {
        await takeBack(cartId, item_id, wanted);
      }
      if (selectCartId(getState()) !== cartId) throw new Error(`The bag is no longer ${cartId}`);
      return true;
    };

  const putSomewhere: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
    const cartId = await dispatch(currentCart());
    const told = await dispatch(checkLimits(item, cartId));
    void CrashReporter.errorLog({ cartItem: item, cartId }, 'addItemToCart');
    if (!cartId) {
      const started = await dispatch(startCart());
      // A customer who asks for a cart may be given the one that she has, with its lines.
      const isCustomer = Boolean(getState().user.customerData.id);
      return dispatch(post(started, isCustomer ? await cartService.getCartItems(started) : []));
    }
    if (await dispatch(post(cartId, told))) return true;

    // Is it the item that the server refuses, or has it lost the cart?
    const isGone = (await askTwice(() => cartService.getCartItems(cartId))) === null;
    const next = isGone ? await dispatch(replaceCart(cartId)) : undefined;
    if (!next) return false;
    return dispatch(post(next, await cartService.getCartItems(next)));
  };

  return {
    put: async (dispatch) => {
      if (!(await dispatch(putSomewhere))) throw trouble ?? new CartError(tellTooMany(item.name));
      return true;
    },
    find: async () => {
      if (!posted) return undefined;
      const lines = await lookIntoCart(posted.cartId);
      const { cartId, before, isSure } = posted;
      const wanted = before + Number(item.qty);
      const line = lines.find(({ sku }) => sku === item.sku);
      const pieces = countPieces(lines, item);
      if (isSure && line?.itemId && pieces > wanted) await takeBack(cartId, line.itemId, wanted);
      return pieces >= wanted || undefined;
    },
  };
};

/** Where a connection breaks off, browsers and phones send a request again by themselves, even twice. */
const takeBack = (cartId: CartId, itemId: number, wanted: number): Promise<unknown> =>
  cartService.updateCartItemQuantity(itemId, wanted, cartId).catch(() => {});

type Lines = { sku: string; qty?: number }[] | null | undefined;

const countPieces = (lines: Lines, { sku }: NewCartItem): number =>
  Number(lines?.find((line) => line.sku === sku)?.qty ?? 0);

/** Answers what the server has in the bag, if it tells: of what was added elsewhere, only it knows. */
const checkLimits =
  (item: NewCartItem, cartId?: CartId): AppThunk<Promise<Lines>> =>
  async (_dispatch, getState) => {
    const { sku, qty } = item;
    const { items, itemsQty } = selectCart(getState());
    const known = cartId && (await cartService.getCartItems(cartId).catch(() => undefined));
    if (sku && qty) checkCartRestrictions([{ sku, qty: Number(qty) }], itemsQty, known || items);
    return known || undefined;
  };
