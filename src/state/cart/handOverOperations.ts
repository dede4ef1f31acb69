import type { CartId } from '@/domain/cart';
import { findSurplus, type Piece } from '@/domain/pieces';
import { cartService } from '@/services/cartService';
import { lookIfAllowed } from '@/services/request';
import { getClientToken } from '@/services/tokenRequests';
import type { AppThunk } from '@/state/store';
import { cartStorage } from '@/utils/cartStorage';
import { watchSession } from '@/utils/lateAnswers';
import { isOwed, oweReading } from '@/utils/owedReadings';
import { Status } from '@/utils/status';
import {
  forgetData,
  getRecord,
  STORAGE_IDENTIFIERS,
  storeRecord,
  verifyData,
} from '@/utils/storage';
import { showToast, showToastError, showToastSuccess } from '@/utils/toast';
import { changeCart, refuseOtherSession } from './cartAccess';
import { addItemToCart } from './cartOperations';
import {
  BAG_FAILURE,
  getCartItemsList,
  tellLostCoupon,
  totalsArrived,
  updateCart,
} from './cartReading';
import { getCurrentCoupon, selectCart, selectCartId } from './cartSelectors';
import { setApplyCartToUserStatus, setupCart } from './cartSlice';
import { applyCouponToCart } from './couponOperations';

const { VISITORS_CART } = STORAGE_IDENTIFIERS;

/** The visitor's bag that becomes a customer's. */
interface HandOver {
  cartId: CartId;
  /** Noted before the server is asked to make the cart hers. */
  goods?: Goods;
}

interface Goods {
  brought: Piece[];
  coupon?: string | null;
  /** What her own bag held until then, if she may know that already. */
  before?: Piece[];
}

/**
 * Makes the bag of this device the customer's who has just signed in. Whatever the server answers, her bag tells
 * what came of it: what she has brought, and it hasn't gained, is added.
 */
export const applyCartToUser = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  dispatch(setApplyCartToUserStatus(Status.LOADING));
  try {
    const { brought, coupon, before } = await changeCart(() => dispatch(handOverCart()));
    const findMissing = async () => {
      const own = selectCartId(getState()) || (await dispatch(findOwnCart()));
      if (own && isSameSession()) dispatch(setupCart({ id: own }));
      await dispatch(getCartItemsList({ isTold: true }));
      const isRead = isSameSession() && getState().cart.listLoading !== Status.FAILED;
      if (!isRead) throw new Error('Nobody knows what is in her bag');
      return findSurplus(brought, findSurplus(selectCart(getState()).items, before));
    };
    let missing = await findMissing();
    // One that got lost on its way is no refusal.
    for (let tries = 2; missing.length > 0 && tries > 0; tries--) {
      for (const item of missing) if (isSameSession()) await dispatch(addItemToCart({ item }));
      missing = await findMissing();
    }
    if (coupon) await dispatch(bringCoupon(coupon));
    if (!isSameSession()) return;
    await forgetData(VISITORS_CART);
    dispatch(setApplyCartToUserStatus(missing.length > 0 ? Status.FAILED : Status.SUCCESS));
    if (brought.length > 0) tellOfGoods(missing, before);
  } catch (error) {
    if (!isSameSession()) return;
    if (await verifyData(VISITORS_CART)) {
      console.error('The bag stays apart', error);
      showToastError(BAG_FAILURE);
      // As a visitor's she can't order it.
      oweReading('hand-over', () => isSameSession() && dispatch(applyCartToUser()));
    } else void dispatch(updateCart({ isTold: true }));
    dispatch(setApplyCartToUserStatus(Status.FAILED));
  }
};

const handOverCart = (): AppThunk<Promise<Goods>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  const left = await getRecord<HandOver>(VISITORS_CART);
  const cartId = left?.cartId || selectCartId(getState()) || (await cartStorage.getCart());
  const { id, store_id } = getState().user.customerData;
  if (!cartId || !id) {
    await forgetData(VISITORS_CART);
    throw new Error('There is no cart, or nobody to give it to');
  }
  // Asked again, the server might put them into her bag again.
  if (left?.goods) return left.goods;
  await storeRecord(VISITORS_CART, { cartId } satisfies HandOver);
  // As a customer, she may not be told what a visitor has.
  const findBrought = async () => cartService.findCartItems(cartId, await getClientToken());
  const findBefore = async () => {
    const own = await dispatch(findOwnCart());
    return own && String(own) !== String(cartId) ? cartService.findCartItems(own) : [];
  };
  const [brought, before] = await Promise.all([
    lookIfAllowed('a visitor’s bag', findBrought, null),
    lookIfAllowed('her earlier bag', findBefore, null),
  ]);
  refuseOtherSession(isSameSession);
  const goods: Goods = {
    brought: findSurplus(brought ?? selectCart(getState()).items),
    coupon: getCurrentCoupon(getState()),
    before: before ? findSurplus(before) : undefined,
  };
  await storeRecord(VISITORS_CART, { cartId, goods } satisfies HandOver);
  // Which cart is hers by then is asked anew.
  dispatch(setupCart({ id: undefined }));
  if (store_id) await cartService.applyCartToUser(cartId, id, store_id).catch(() => {});
  return goods;
};

/** A server in trouble may refuse to name it, which isn't "none": asked for a new one, it names hers, or fails. */
const findOwnCart = (): AppThunk<Promise<CartId | undefined>> => async (_dispatch, getState) => {
  const ask = cartService.getLastActiveCart;
  const first = await ask();
  const own = first === undefined ? await ask() : first;
  if (own !== undefined) return own?.id;
  const id = await cartService.createCart(getState().user.customerData.id);
  if (!id) throw new Error('The server doesn’t say which cart is hers');
  return id;
};

const bringCoupon =
  (coupon: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await totalsArrived();
    if (getCurrentCoupon(getState())) return;
    if (!(await dispatch(applyCouponToCart(coupon, { isTold: false })))) tellLostCoupon(coupon);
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
  const isLeft = await verifyData(VISITORS_CART);
  await dispatch(isLeft ? applyCartToUser() : updateCart({ isTold: true }));
};

/**
 * It may have been somebody else who chose them. And what she left in her own bag long ago is paid
 * with them: the checkout may come next, without a look at the bag.
 */
const tellOfGoods = (missing: Piece[], before?: Piece[]): void => {
  const names = missing.map(({ name, sku }) => name || sku).join(', ');
  if (names) {
    // Nothing else tells her what she has to look for again.
    const text1 = `No pudimos pasar a tu bolsa: ${names}. Revísala antes de pagar.`;
    showToast({ type: 'error', text1, isLong: true });
  } else if (!before || before.length > 0) {
    showToast({ type: 'info', text1: JOINED, isLong: true });
  } else {
    showToastSuccess('Agregamos a tu bolsa lo que había en este dispositivo');
  }
};

const JOINED =
  'Juntamos lo que había en este dispositivo con lo que ya tenías en tu bolsa. Revísala antes de pagar.';
