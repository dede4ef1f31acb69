import type { CartId, NewCartItem } from '@/domain/cart';
import { checkCartRestrictions } from '@/domain/cartRestrictions';
import { cartService } from '@/services/cartService';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { currentCart, replaceCart, startCart } from './cartAccess';
import { cartItemsCountSelector, selectCart, selectCartId } from './cartSelectors';
import { addingItemToCartSuccess } from './cartSlice';

/** Fails when the item is not in the bag afterwards. */
export const putInCart =
  (item: NewCartItem): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const cartId = await dispatch(currentCart());
    await dispatch(checkLimits(item, cartId));
    void CrashReporter.errorLog({ cartItem: item, cartId }, 'addItemToCart');
    if (!cartId) return dispatch(putInNewCart(item));
    if (await dispatch(post(item, cartId))) return;

    // Is it the item that the server refuses, or has it lost the cart?
    const isGone = (await cartService.getCartItems(cartId)) === null;
    const next = isGone ? await dispatch(replaceCart(cartId)) : undefined;
    if (!next || !(await dispatch(post(item, next)))) throw refusalOf(item);
  };

export const putInNewCart =
  (item: NewCartItem): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const cartId = await dispatch(startCart());
    void CrashReporter.errorLog({ cartId }, 'addItemAfterCreateCart');
    if (!(await dispatch(post(item, cartId)))) throw refusalOf(item);
  };

const refusalOf = ({ sku }: NewCartItem) => new Error(`The server refuses ${sku}`);

/** What was added since the lines were loaded counts too; only the server knows it by product. */
const checkLimits =
  ({ sku, qty }: NewCartItem, cartId?: CartId): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    if (!sku || !qty) return;
    const { items, itemsQty } = selectCart(getState());
    const isLoaded = cartItemsCountSelector()(getState()) === itemsQty;
    const lines = isLoaded || !cartId ? items : await cartService.getCartItems(cartId);
    checkCartRestrictions([{ sku, qty: Number(qty) }], itemsQty, lines ?? items);
  };

const post =
  (item: NewCartItem, cartId: CartId): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await cartService.addItemToCart(item, cartId))) return false;
    if (selectCartId(getState()) !== cartId) throw new Error(`The bag is no longer ${cartId}`);
    dispatch(addingItemToCartSuccess(item));
    return true;
  };
