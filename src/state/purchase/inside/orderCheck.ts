import { RETURN_GUIDE_ID } from '@/config/constants';
import { isTooLittle } from '@/domain/payment';
import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { areLinesCounted } from '@/state/cart/cartOperations';
import { getCartItemsList, getCartTotalList, totalsArrived } from '@/state/cart/cartReading';
import { selectCart } from '@/state/cart/cartSelectors';
import { findUnavailableLines } from '@/state/checkout/orderStock';
import {
  selectAmountAtStore,
  selectPaymentParts,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import {
  orderLogInformationSelector,
  validateOrderInformationSelector,
} from '@/state/order/orderSelectors';
import { assembleOrder } from '@/state/purchase/orderOperations';
import type { AppThunk, RootState } from '@/state/store';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { Status } from '@/utils/status';
import { showToast, showToastError } from '@/utils/toast';

/** What keeps an order from being sent, or accepted. She has been told, except of the last three. */
export type OrderProblem =
  'unread' | 'changed' | 'tooLittle' | 'unavailable' | 'inconsistent' | 'unconfirmed';

const CHANGED = 'Tu bolsa o su total cambiaron. Revísalos antes de pagar.';
const TOO_LITTLE =
  'Con tarjeta o en OXXO se pagan al menos $10. Revisa cómo pagas tu compra e inténtalo de nuevo.';
const tellLostCoupon = (code: string) =>
  `Tu cupón ${code} ya no es válido para tu bolsa. Revisa tu total antes de pagar.`;

/**
 * Puts the order together anew and checks it. The bag may have changed on another device, and nothing
 * is charged that she hasn't `seen`. What is bought alone isn't kept in stores, so nobody looks for it
 * there. Whoever has left meanwhile hears nothing of it.
 */
export const checkOrder =
  (seen: RootState, isAlone: boolean, isWanted: () => boolean): AppThunk<Promise<OrderProblem[]>> =>
  async (dispatch, getState) => {
    const { couponCode } = selectCart(seen);
    const stock = isAlone ? [] : dispatch(findUnavailableLines()).catch(() => null);
    const isRead = await dispatch(refreshBag());
    if (!isWanted()) return [];
    if (!isRead) {
      showToastError(NOT_COMPLETED_MESSAGE);
      return ['unread'];
    }
    const isAssembled = await dispatch(assembleOrder());
    if (!isWanted()) return [];
    if (!isAssembled) return ['unread'];
    if (describe(getState()) !== describe(seen)) {
      const hasLostCoupon = couponCode && !selectCart(getState()).couponCode;
      const text1 = hasLostCoupon ? tellLostCoupon(couponCode) : CHANGED;
      showToast({ type: 'info', text1, isLong: true });
      return ['changed'];
    }
    // Ordered, it would keep her balance and her goods, and could never be paid.
    if (selectPaymentParts(getState()).some(isTooLittle)) {
      showToast({ type: 'info', text1: TOO_LITTLE, isLong: true });
      return ['tooLittle'];
    }
    if (isAlone) return [];
    const missing = await stock;
    if (!isWanted()) return [];
    if (!missing) {
      showToastError(NOT_COMPLETED_MESSAGE);
      return ['unread'];
    }
    const problems: OrderProblem[] = missing.length > 0 ? ['unavailable'] : [];
    const { valid, error } = validateOrderInformationSelector(getState());
    if (valid) return problems;
    logWarning({
      message: 'Order validation error',
      step: ORDER.VALIDATION,
      error,
      orderInfo: orderLogInformationSelector(getState()),
    });
    return [...problems, 'inconsistent'];
  };

/** What she buys, and what it costs her now and later. */
const describe = (state: RootState): string =>
  JSON.stringify([
    // Another cart may have them in another order. The guide comes with how she has it delivered.
    selectCart(state)
      .items.filter(({ productId }) => productId !== RETURN_GUIDE_ID)
      .map(({ sku, qty }) => [sku, qty])
      .sort(),
    selectPaymentParts(state),
    selectAmountAtStore(state),
  ]);

/**
 * The totals name the lines, too: only if those aren't the ones on screen, they are read as well. Answers
 * whether that could be done, or she would pay for what isn't in her order.
 */
export const refreshBag = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(getCartTotalList());
  const isWhole = () => selectCart(getState()).items.every(({ isUnread }) => !isUnread);
  if (isWhole() && areLinesCounted(getState())) return true;
  await dispatch(getCartItemsList());
  await totalsArrived();
  return isWhole() && getState().cart.listLoading !== Status.FAILED;
};
