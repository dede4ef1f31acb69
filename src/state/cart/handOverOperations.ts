import type { CartId } from '@/domain/cart';
import { countPieces } from '@/domain/pieces';
import { cartService, isAccepted } from '@/services/cartService';
import type { AppThunk } from '@/state/store';
import { cartStorage } from '@/utils/cartStorage';
import { watchSession } from '@/utils/lateAnswers';
import { isOwed, oweReading } from '@/utils/owedReadings';
import { Status } from '@/utils/status';
import { forgetData, getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import { showToast, showToastSuccess } from '@/utils/toast';
import { changeCart, setupCartStorage } from './cartAccess';
import { addItemToCart } from './cartOperations';
import { getCartItemsList, updateCart } from './cartReading';
import { selectCart, selectCartId } from './cartSelectors';
import { setApplyCartToUserStatus } from './cartSlice';

const { VISITORS_CART } = STORAGE_IDENTIFIERS;

/** Makes the bag of this device the customer's who has just signed in. */
export const applyCartToUser = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const brought = selectCart(getState()).itemsQty;
  dispatch(setApplyCartToUserStatus(Status.LOADING));
  try {
    await changeCart(() => dispatch(handOverCart()));
    await dispatch(getCartItemsList({ isTold: true }));
    dispatch(setApplyCartToUserStatus(Status.SUCCESS));
    if (brought > 0) dispatch(tellOfGoods(brought));
  } catch (error) {
    const visitorsCart = selectCartId(getState());
    if (visitorsCart) console.error('The bag stays apart', error);
    void dispatch(joinCustomersCart(visitorsCart));
    dispatch(setApplyCartToUserStatus(Status.FAILED));
  }
};

/**
 * For who was signed in already: the bag of this device is her own, and what she has bought elsewhere
 * since mustn't come back into it.
 */
export const keepOwnCart = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setApplyCartToUserStatus(Status.LOADING));
  await dispatch(updateCart({ isTold: true }));
  dispatch(setApplyCartToUserStatus(isOwed('bag') ? Status.FAILED : Status.SUCCESS));
};

/** At the start: her own bag, or the one of this device that the phone didn't leave time to make hers. */
export const restoreCart = (): AppThunk<Promise<void>> => async (dispatch) => {
  const visitors = await getRecord(VISITORS_CART);
  const isLeft = visitors !== null && visitors === (await cartStorage.getCart());
  await dispatch(isLeft ? applyCartToUser() : updateCart({ isTold: true }));
};

/**
 * It may have been somebody else who chose them. And what she left in her own bag long ago is paid
 * with them: the checkout may come next, without a look at the bag.
 */
const tellOfGoods =
  (brought: number): AppThunk<void> =>
  (_dispatch, getState) => {
    if (countPieces(selectCart(getState()).items) > brought) {
      showToast({ type: 'info', text1: JOINED, isLong: true });
    } else {
      showToastSuccess('Agregamos a tu bolsa lo que había en este dispositivo');
    }
  };

const JOINED =
  'Juntamos lo que había en este dispositivo con lo que ya tenías en tu bolsa. Revísala antes de pagar.';

const handOverCart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectCartId(getState())) await dispatch(setupCartStorage());
  const cartId = selectCartId(getState());
  const { id, store_id } = getState().user.customerData;
  if (!cartId || !id || !store_id) throw new Error('There is no cart, or nobody to give it to');
  await storeRecord(VISITORS_CART, cartId);
  const answer = await cartService.applyCartToUser(cartId, id, store_id);
  if (!isAccepted(answer)) throw new Error('The server refuses to give the cart away');
  await forgetData(VISITORS_CART);
};

/** The customer's own cart is used, and what she had put into the visitor's goes there. */
const joinCustomersCart =
  (visitorsCart?: CartId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const known = selectCart(getState()).items;
    await dispatch(updateCart({ isTold: true }));
    if (!visitorsCart || selectCartId(getState()) === visitorsCart) {
      // As a visitor's she can't order it, and the next start would look for hers alone.
      if (isOwed('bag')) {
        oweReading('hand-over', () => isSameSession() && dispatch(applyCartToUser()));
      }
      return;
    }
    // Only now is there a signal for sure.
    const left = await cartService.getCartItems(visitorsCart).catch(() => null);
    const goods = left || known;
    const refused: string[] = [];
    for (const { sku, qty } of goods) {
      if (!isSameSession()) return;
      if (await dispatch(addItemToCart({ item: { sku, qty } }))) continue;
      refused.push(known.find((line) => line.sku === sku)?.name || sku);
    }
    await dispatch(getCartItemsList());
    if (goods.length === 0 || !isSameSession()) return;
    if (refused.length === 0) return void dispatch(tellOfGoods(countPieces(goods)));
    // Nothing else tells her what she has to look for again.
    const text1 = `No pudimos pasar a tu bolsa: ${refused.join(', ')}. Revísala antes de pagar.`;
    showToast({ type: 'error', text1, isLong: true });
  };
