import type { Middleware } from '@reduxjs/toolkit';
import type { CartLine } from '@/domain/cart';
import type { CustomerNumber } from '@/domain/customer';
import {
  type CheckoutChoicesState,
  checkoutChoicesInitialState,
} from '@/state/checkoutChoices/checkoutChoicesInitialState';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import {
  type CheckoutPaymentState,
  pickPaymentWishes,
} from '@/state/checkoutPayment/checkoutPaymentInitialState';
import type { RootState } from '@/state/rootReducer';
import {
  forgetData,
  getRecord,
  isLeftFromLastTime,
  STORAGE_IDENTIFIERS,
  storeRecord,
} from '@/utils/storage';
import { getOpenCheckout } from './visitWatch';

const { CHECKOUT_CHOICES } = STORAGE_IDENTIFIERS;

interface KeptChoices {
  customerId: CustomerNumber;
  choices: CheckoutChoicesState;
}

/**
 * How she pays for her bag belongs to her choices, whichever button said so. The device remembers them,
 * for the system may end the app, and she may come back the next day.
 */
export const rememberChoices: Middleware<object, RootState> =
  ({ getState, dispatch }) =>
  (next) =>
  (action) => {
    const before = getState();
    const result = next(action);
    const { checkoutPayment, checkoutChoices, user, cart } = getState();
    if (getOpenCheckout() === 'bag' && haveWishesChanged(before.checkoutPayment, checkoutPayment)) {
      dispatch(choseInCheckout({ payment: pickPaymentWishes(checkoutPayment) }));
    } else if (checkoutChoices !== before.checkoutChoices) {
      void remember(checkoutChoices, cart.cart.items, user.customerId);
    }
    return result;
  };

const haveWishesChanged = (before: CheckoutPaymentState, after: CheckoutPaymentState): boolean => {
  if (before === after) return false;
  const now = Object.values(pickPaymentWishes(after));
  return Object.values(pickPaymentWishes(before)).some((wish, index) => wish !== now[index]);
};

const remember = async (
  choices: CheckoutChoicesState,
  goods: CartLine[],
  customerId: CustomerNumber,
): Promise<void> => {
  if (choices === checkoutChoicesInitialState) {
    await forgetData(CHECKOUT_CHOICES);
    return;
  }
  // The proof that she confirmed her credit ends with the app: another code is sent.
  const payment = choices.payment && { ...choices.payment, orderPaymentToken: null };
  // At a start they aren't known yet.
  const skus = goods.length > 0 ? goods.map(({ sku }) => sku) : choices.skus;
  const kept: KeptChoices = { customerId, choices: { ...choices, payment, skus } };
  await storeRecord(CHECKOUT_CHOICES, kept);
};

/** What this customer had chosen when the app ended; nothing if it didn't. */
export const readRememberedChoices = async (
  customerId: CustomerNumber,
): Promise<Partial<CheckoutChoicesState>> => {
  if (!(await isLeftFromLastTime(CHECKOUT_CHOICES))) return {};
  const kept = await getRecord<KeptChoices>(CHECKOUT_CHOICES);
  return kept?.customerId === customerId ? kept.choices : {};
};
