/*
 * Fills the order in the store piece by piece from the cart, the checkout and the user's data: who
 * buys, what, at what cost, where it goes and how it is paid. For a bag, assembleOrder first lets
 * the carrier and the totals settle, then sets delivery, amounts and payment in turn; the payment
 * step also sets the goods. The buyer and the address of a subscription have thunks of their own
 * that assembleOrder doesn't call. Whatever waits for an answer before it writes to the order
 * checks that the session, or the visit to the checkout, still holds.
 */
import { DELIVERY_STORE_ID } from '@/config/constants';
import { Delivery } from '@/config/delivery';
import { mapOrderShippingAddress } from '@/domain/addresses';
import type { CustomerData } from '@/domain/customer';
import { DELIVERY_METHOD, FLATRATE } from '@/domain/deliveryMethods';
import { OrderType } from '@/domain/orderCodes';
import {
  type OrderDeliveryInfo,
  toOrderAmounts,
  toOrderCustomer,
  toOrderItems,
  toPaymentDetail,
} from '@/domain/orderDocument';
import { validateZipCode } from '@/services/affiliationService';
import { getCustomerData } from '@/services/authenticationService';
import { TokenManager } from '@/services/tokenManager';
import { selectCart, selectCartId } from '@/state/cart/cartSelectors';
import { initializePaymentGateway } from '@/state/checkout/checkoutPaymentOperations';
import { applyEnteredCredit } from '@/state/checkout/choosePayment';
import { settleTotals } from '@/state/checkout/settledTotals';
import {
  sendShippingInformation,
  settleCarrier,
} from '@/state/checkout/shippingInformationOperations';
import { watchCheckoutVisit } from '@/state/checkout/visitWatch';
import {
  getPaymentBalanceSelector,
  selectPaymentParts,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import {
  setCartInfo,
  setCustomer,
  setDeliverToFinalCustomer,
  setDeliveryInfo,
  setPaymentDetails,
} from '@/state/order/orderSlice';
import { confirmBoughtBag } from '@/state/payment/confirmBought';
import type { AppThunk } from '@/state/store';
import {
  selectAddressDefault,
  selectUserAddresses,
  selectUserCustomerData,
  selectUserCustomerId,
  selectUserPersonalData,
} from '@/state/user/userSelectors';
import { userUpdateCustomerData } from '@/state/user/userSlice';
import { CrashReporter } from '@/utils/crashReporter';
import { watchSession } from '@/utils/lateAnswers';
import { logInfo, logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';
import { showToast, showToastError } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';

/** Who buys. */
export const setOrderCustomer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Taken before the wait: if she signs out while her profile loads, it must not end up in the
  // order of the next session.
  const isSameSession = watchSession();
  const customerData = await dispatch(getNamedCustomer());
  if (!isSameSession()) return;
  logInfo({
    messsage: 'Setting up customer data for checkout',
    customerData,
    customerId: selectUserCustomerId(getState()),
    cartId: selectCartId(getState()),
    step: CHECKOUT.CHECKOUT_CUSTOMER_DATA,
  });
  dispatch(setCustomer(toOrderCustomer(customerData)));
};

/** The profile that is held or, if it lacks a name, a new one. */
const getNamedCustomer =
  (): AppThunk<Promise<Partial<CustomerData>>> => async (dispatch, getState) => {
    const customerData = selectUserCustomerData(getState());
    // Both names are needed, and an empty one counts as missing.
    if (customerData.firstname && customerData.lastname) return customerData;
    const customerId = selectUserCustomerId(getState());
    // The caller's own watch protects only the order; this one keeps a late profile out of the
    // user state.
    const isSameSession = watchSession();
    logWarning({
      messsage: 'Customer data missing for checkout. Updating customer data from server',
      customerData,
      customerId,
      step: CHECKOUT.CHECKOUT_CUSTOMER_DATA,
    });
    try {
      const { AccessToken } = await TokenManager.getToken();
      const updated = await getCustomerData(AccessToken, customerId);
      if (isSameSession()) dispatch(userUpdateCustomerData(updated));
      // Returned even if the session has changed, since the caller checks that again before it
      // uses the profile.
      return updated;
    } catch (error) {
      CrashReporter.logError(error instanceof Error ? error.message : String(error));
      showToastError('Hubo un problema al actualizar la información');
      // A failed request isn't thrown on: the caller continues with the profile as it was held.
      return customerData;
    }
  };

/** What is bought. */
export const setOrderCartInfo = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const cart = selectCart(getState());
  dispatch(
    setCartInfo({
      items: toOrderItems(cart),
      cart_id: cart.id,
      order_type: OrderType.ECOMMERCE,
      promotions: cart.promotions,
    }),
  );
};

/** What it costs. */
export const setOrderCartTotals = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(setCartInfo(toOrderAmounts(selectCart(getState()))));
};

/** Where it goes: what the delivery step chose, at the price that the cart has for it. */
export const setOrderDeliveryInfo = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { delivery, deliverToFinalCustomer } = getState().checkoutStores;
  // Without a chosen delivery, what the order already holds about it stays untouched.
  if (!delivery) return;
  dispatch(setDeliverToFinalCustomer(deliverToFinalCustomer));
  const shipping_fee = selectCart(getState()).shippingAmount ?? 0;
  // The fee stands after the spread so that the cart's price wins: a delivery chosen at 99 that
  // the cart now ships for 0 is ordered with 0.
  dispatch(setDeliveryInfo({ ...delivery, shipping_fee }));
};

const WRONG_ADDRESS =
  'Hay un problema con tu dirección de envío. Por favor, escoge un código postal válido antes de continuar.';
const WRONG_ADDRESS_MS = 4000;

/** A catalog subscription is sent nowhere, but its order needs an address. */
export const setSubscriptionOrderDeliveryInfo =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const isSameSession = watchSession();
    const defaultAddress = selectAddressDefault(getState());
    const customerAddresses = selectUserAddresses(getState());
    const address = defaultAddress ?? customerAddresses[0];
    // The screen asks her for one.
    if (!address) return;
    // A failed lookup becomes undefined, so it ends in the same message as an answer without a
    // place. The session is checked before that message, so nobody sees it after signing out.
    const place = await validateZipCode(address.postcode).catch(() => undefined);
    if (!isSameSession()) return;
    if (!place) {
      showToast({ type: 'error', text1: WRONG_ADDRESS, visibilityTime: WRONG_ADDRESS_MS });
      return;
    }

    const addresses = mapOrderShippingAddress(address, selectUserPersonalData(getState()));
    // State and municipality come from the postcode lookup and replace what the saved address
    // says. Ids become text: 12 turns into '12', a missing one into ''.
    const orderAddress = {
      ...addresses.orderAddress,
      municipality_id: String(place.municipality?.id ?? ''),
      state: place.state?.name ?? '',
      state_id: String(place.state?.id ?? ''),
    };
    const delivery: OrderDeliveryInfo = {
      delivery_estimate: Delivery.DEFAULT_DELIVERY_ESTIMATE,
      delivery_method: DELIVERY_METHOD.STANDARD_DELIVERY,
      store_id: DELIVERY_STORE_ID,
      shipping_fee: 0,
      billing_address: orderAddress,
      shipping_address: orderAddress,
    };
    logInfo({
      messsage: 'Preparing to set subscription shipping information',
      step: CHECKOUT.SEND_SHIPPING_INFORMATION,
      delivery,
      customerAddresses,
      defaultAddress,
      zipCodeData: place,
      addresses,
      customerId: selectUserCustomerId(getState()),
    });
    // The cart must accept the shipping before the order gets its delivery. If this rejects, the
    // order stays as it was and the caller receives the error.
    await dispatch(sendShippingInformation(FLATRATE.DIGITAL_PRODUCT, addresses.shippingAddress));
    if (!isSameSession()) return;
    dispatch(setDeliveryInfo(delivery));
  };

/** How it is paid. The credit line's fee, where it is due, is bought with the rest. */
export const setOrderPaymentDetails = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Lists the goods afresh from the cart first, so that a fee added by an earlier run doesn't
  // linger once it is no longer due.
  await dispatch(setOrderCartInfo());
  const { pendingSemesterItem } = getState().checkoutPayment;
  const items = getState().order.order?.items ?? [];
  // Keeps the fee from being listed twice: two goods and a pending fee make three items, but if
  // the cart already holds that product, the list stays as it is.
  const isListed = items.some(({ product_id }) => product_id === pendingSemesterItem?.product_id);
  if (pendingSemesterItem && !isListed) {
    dispatch(setCartInfo({ items: [...items, pendingSemesterItem] }));
  }
  dispatch(setPaymentDetails(selectPaymentParts(getState()).map(toPaymentDetail)));
};

const EMPTY =
  'Tu bolsa está vacía. Si ya se compró en otro dispositivo, encuentras el pedido en Mis pedidos.';

/**
 * Her bag had something when she came to pay. Answers whether the confirmation of its order opens; else
 * she hears where to look for it, if she doesn't read just then what became of it.
 */
export const explainEmptyBag = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const isConfirmed = await dispatch(confirmBoughtBag());
  // Read only after the confirmation attempt, which may have left a message itself. Any info
  // message will do, but an error only if it is this very text; another error doesn't hold it
  // back.
  const isTold = toastBoard.read('info') || toastBoard.read('error') === EMPTY;
  if (!isConfirmed && !isTold) showToast({ type: 'error', text1: EMPTY, isLong: true });
  return isConfirmed;
};

/**
 * The payment step is done: puts the whole order together from what was chosen. Answers whether it
 * costs what the customer was shown; else nothing should be ordered.
 */
export const assembleOrder = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // Comes before the total is read below, so that the gateway starts with a balance that counts
  // the credit she entered.
  dispatch(applyEnteredCredit());
  const isWanted = watchCheckoutVisit();
  dispatch(initializePaymentGateway(getPaymentBalanceSelector(getState()).total));
  // The order matters: the totals are settled only once the carrier is, and not at all if that
  // fails. The fee and amounts set below are read from the cart afterwards.
  const isReady = (await dispatch(settleCarrier())) && (await dispatch(settleTotals()));
  // Checked before any message: whoever has left the checkout gets a plain false and hears
  // nothing.
  if (!isWanted()) return false;
  if (!isReady) {
    showToastError('Hubo un problema al cargar la información. Vuelva a intentarlo mas tarde');
    return false;
  }
  // Looked at only now, because the bag may have emptied while the carrier and totals were
  // settling.
  if (selectCart(getState()).items.length === 0) {
    // Without goods there would still be the credit line's fee to pay.
    await dispatch(explainEmptyBag());
    return false;
  }
  // From here on nothing waits for a server; the three steps only copy what the store holds by
  // now.
  await dispatch(setOrderDeliveryInfo());
  await dispatch(setOrderCartTotals());
  await dispatch(setOrderPaymentDetails());
  return true;
};
