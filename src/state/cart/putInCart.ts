import type { CartId, NewCartItem } from '@/domain/cart';
import { checkCartRestrictions } from '@/domain/cartRestrictions';
import { cartService } from '@/services/cartService';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { currentCart, replaceCart, startCart } from './cartAccess';
import { selectCart, selectCartId } from './cartSelectors';

interface Attempt {
  /** Fails when the item is not in the bag afterwards. */
  put: AppThunk<Promise<true>>;
  /** Whether it is there although the answer was lost. */
  find: () => Promise<true | undefined>;
}

/** An attempt to put an item into the bag. */
export const putInCart = (item: NewCartItem): Attempt => {
  let posted: { cartId: CartId; before: number } | undefined;

  const post =
    (cartId: CartId, before = 0): AppThunk<Promise<boolean>> =>
    async (_dispatch, getState) => {
      posted = { cartId, before };
      const line = await cartService.addItemToCart(item, cartId);
      if (!line) return false;
      const { item_id, qty } = line;
      const wanted = before + Number(item.qty);
      // Where a connection breaks off, browsers and phones send a request again by themselves.
      if (item_id !== undefined && qty === wanted + Number(item.qty)) {
        await cartService.updateCartItemQuantity(item_id, wanted, cartId).catch(() => {});
      }
      if (selectCartId(getState()) !== cartId) throw new Error(`The bag is no longer ${cartId}`);
      return true;
    };

  const putSomewhere: AppThunk<Promise<boolean>> = async (dispatch) => {
    const cartId = await dispatch(currentCart());
    const before = await dispatch(checkLimits(item, cartId));
    void CrashReporter.errorLog({ cartItem: item, cartId }, 'addItemToCart');
    if (!cartId) return dispatch(post(await dispatch(startCart())));
    if (await dispatch(post(cartId, before))) return true;

    // Is it the item that the server refuses, or has it lost the cart?
    const isGone = (await cartService.getCartItems(cartId)) === null;
    const next = isGone ? await dispatch(replaceCart(cartId)) : undefined;
    if (!next) return false;
    return dispatch(post(next, countPieces(await cartService.getCartItems(next), item)));
  };

  return {
    put: async (dispatch) => {
      if (!(await dispatch(putSomewhere))) throw new Error(`The server refuses ${item.sku}`);
      return true;
    },
    find: async () => {
      if (!posted) return undefined;
      const lines = await cartService.getCartItems(posted.cartId);
      if (!lines) throw new Error('The server doesn’t say what is in the bag');
      return countPieces(lines, item) >= posted.before + Number(item.qty) || undefined;
    },
  };
};

const countPieces = (
  lines: { sku: string; qty?: number }[] | null | undefined,
  { sku }: NewCartItem,
): number => Number(lines?.find((line) => line.sku === sku)?.qty ?? 0);

/** Answers how many pieces of it the bag has: of what was added elsewhere, only the server knows. */
const checkLimits =
  (item: NewCartItem, cartId?: CartId): AppThunk<Promise<number>> =>
  async (_dispatch, getState) => {
    const { sku, qty } = item;
    const { items, itemsQty } = selectCart(getState());
    const known = cartId && (await cartService.getCartItems(cartId).catch(() => undefined));
    const lines = known || items;
    if (sku && qty) checkCartRestrictions([{ sku, qty: Number(qty) }], itemsQty, lines);
    return countPieces(lines, item);
  };
