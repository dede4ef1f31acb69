/*
 * Takes the real store through a purchase by the same operations that the screens dispatch, so
 * that a test starts from an assembled order. `checkOutForTests` needs the user's addresses in the
 * state, and runs its `pay` hook just before it assembles the order. `payOnCreditForTests` fits
 * into that hook. `payOnPageForTests` comes after the order was created, because it finds the open
 * page by what the payment has left in the state.
 */
import { call } from '@sandbox/testCalls';
import { mapOrderShippingAddress } from '@/domain/addresses';
import { CHECKOUT_TYPE, FLATRATE } from '@/domain/deliveryMethods';
import type { OrderDeliveryInfo } from '@/domain/orderDocument';
import { generateOTPVerification, isOTPValid } from '@/services/creditService';
import { addItemToCart, getCartItemsList, getCartTotalList } from '@/state/cart/cartOperations';
import { getPaymentInfo } from '@/state/checkoutPayment/checkoutPaymentOperations';
import { selectNeedsCreditCode } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { updateUsedCredit } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { chooseCredit, confirmCredit } from '@/state/checkoutPayment/paymentChoices';
import {
  checkoutSetDeliveryDetails,
  checkoutStoresUpdateCheckoutType,
} from '@/state/checkoutStores/checkoutStoresSlice';
import { sendShippingInformation } from '@/state/checkoutStores/shippingInformationOperations';
import { stateStore } from '@/state/store';
import { selectUserAddresses, selectUserCustomerId } from '@/state/user/userSelectors';
import { openCheckout } from './checkoutVisit';
import { assembleOrder, setOrderCartInfo } from './orderOperations';

const { dispatch, getState } = stateStore;

interface Checkout {
  sku?: string;
  /** The store in which she collects it; else it is sent to her first address. */
  pickupStore?: number;
  /**
   * Replaces the telephone in the order only; the shipping information still goes out with that of
   * her address.
   */
  telephone?: string;
  /** The bag has the purchase already. */
  isFilled?: boolean;
  /** What she chooses in the payment step. */
  pay?: () => unknown;
}

/** Goes through the checkout's steps as its screens do, up to the summary. */
export const checkOutForTests = async (checkout: Checkout = {}): Promise<void> => {
  const { sku = '41230645', pickupStore, telephone, isFilled, pay } = checkout;
  if (!isFilled) await dispatch(addItemToCart({ item: { sku, qty: 1 } }));
  await dispatch(getCartItemsList());

  const [address] = selectUserAddresses(getState());
  if (!address) throw new Error('She has no address');
  const { orderAddress, shippingAddress } = mapOrderShippingAddress(address, {
    email: 'socia@corvessa.example',
  });
  const carrier = pickupStore ? FLATRATE.PICKUP : FLATRATE.STANDARD_DELIVERY;
  await dispatch(openCheckout());
  await dispatch(sendShippingInformation(carrier, shippingAddress));
  await dispatch(getCartTotalList());

  // Only an absent telephone falls back to the address: '-' goes into the order as it stands.
  const goesTo = { ...orderAddress, telephone: telephone ?? orderAddress.telephone };
  const delivery: OrderDeliveryInfo = {
    delivery_estimate: '',
    delivery_method: pickupStore ? 'pickup' : 'standard_delivery',
    store_id: pickupStore ?? 29,
    shipping_fee: 0,
    billing_address: goesTo,
    shipping_address: goesTo,
  };
  dispatch(checkoutSetDeliveryDetails(delivery));
  const { PICKUP, DELIVERY } = CHECKOUT_TYPE;
  dispatch(checkoutStoresUpdateCheckoutType(pickupStore ? PICKUP : DELIVERY));
  await dispatch(setOrderCartInfo());

  // Must come before the order is assembled. A plain dispatch and a promise both work here, as
  // `await` takes either.
  await pay?.();
  await dispatch(assembleOrder());
};

/** She ticks her credit line, proves with the code of her telephone that it is her, and uses some. */
export const payOnCreditForTests = async (amount: number): Promise<void> => {
  await dispatch(getPaymentInfo());
  await dispatch(chooseCredit(true));
  if (selectNeedsCreditCode(getState())) {
    const customerId = selectUserCustomerId(getState());
    await generateOTPVerification(customerId);
    // The last code in the sandbox's list is taken for the one just generated, so nothing else may
    // ask for a code in between.
    const { code } = (await call('GET /sandbox/codes')).body.at(-1);
    dispatch(confirmCredit((await isOTPValid(customerId, code)).orderPaymentToken));
  }
  dispatch(updateUsedCredit(amount));
};

/** What she does on the provider's page that is open. */
export const payOnPageForTests = async (
  way: 'card' | 'cash' | 'declined' | 'review' | 'cancel',
) => {
  const { mercadopago, stripe } = getState();
  // A payment intent goes first. Otherwise all that precedes `/payment-pages` is cut off the init
  // point, so that the path can be called in the sandbox. With neither, `new URL('')` throws, and
  // the test stops here.
  const page = stripe.paymentIntent
    ? `/payment-pages/card-sheet?client_secret=${stripe.paymentIntent}`
    : new URL(mercadopago.initPoint ?? '').href.replace(/^.*?(?=\/payment-pages)/, '');
  // This acts at the provider only. The app hears nothing of it until the test ends the payment
  // itself.
  const { status } = await call(`POST ${page}`, { body: { way } });
  if (status !== 200) throw new Error(`The provider answers ${status}`);
};
