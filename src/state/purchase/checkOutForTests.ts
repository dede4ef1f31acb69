import { call } from '@sandbox/testCalls';
import { refreshRemoteConfig } from '@/config/remoteConfig';
import { mapOrderShippingAddress } from '@/domain/addresses';
import { CHECKOUT_TYPE, DELIVERY_METHOD, FLATRATE } from '@/domain/deliveryMethods';
import { OrderType } from '@/domain/orderCodes';
import type { OrderDeliveryInfo, SubscriptionDetails } from '@/domain/orderDocument';
import { generateOTPVerification, isOTPValid } from '@/services/creditService';
import { addItemToCart } from '@/state/cart/cartOperations';
import { getCartItemsList, getCartTotalList } from '@/state/cart/cartReading';
import { getPaymentInfo } from '@/state/checkout/checkoutPaymentOperations';
import { chooseBalance, chooseCredit, confirmCredit } from '@/state/checkout/choosePayment';
import { sendShippingInformation } from '@/state/checkout/shippingInformationOperations';
import { selectNeedsCreditCode } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { updateUsedCredit } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { nothingSubmitted } from '@/state/checkoutStores/checkoutStoresInitialState';
import { deliverySubmitted } from '@/state/checkoutStores/checkoutStoresSlice';
import { finishMercadoPagoFlow } from '@/state/mercadopago/mercadopagoSlice';
import { handToSheet } from '@/state/payment/takePayment';
import { stateStore } from '@/state/store';
import { finishStripeFlow } from '@/state/stripe/stripeSlice';
import { selectUserAddresses, selectUserCustomerId } from '@/state/user/userSelectors';
import { openCheckout } from './checkoutVisit';
import { createOrder } from './orderCreationOperations';
import { assembleOrder, setOrderCartInfo } from './orderOperations';

const { dispatch, getState } = stateStore;

interface Checkout {
  sku?: string;
  qty?: number;
  /** The store in which she collects it; else it is sent to her first address. */
  pickupStore?: number;
  telephone?: string;
  /** How long the delivery takes. */
  estimate?: string;
  /** The bag has the purchase already. */
  isFilled?: boolean;
  /** What she chooses in the payment step. */
  pay?: () => unknown;
}

/** Goes through the checkout's steps as its screens do, up to the summary. */
export const checkOutForTests = async (checkout: Checkout = {}): Promise<void> => {
  const {
    sku = '41230645',
    qty = 1,
    pickupStore,
    telephone,
    estimate = '',
    isFilled,
    pay,
  } = checkout;
  if (!isFilled) await dispatch(addItemToCart({ item: { sku, qty } }));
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

  const goesTo = { ...orderAddress, telephone: telephone ?? orderAddress.telephone };
  const delivery: OrderDeliveryInfo = {
    delivery_estimate: estimate,
    delivery_method: pickupStore ? 'pickup' : 'standard_delivery',
    store_id: pickupStore ?? 29,
    shipping_fee: 0,
    billing_address: goesTo,
    shipping_address: goesTo,
  };
  const place = { address: '', city: '' };
  dispatch(
    deliverySubmitted({
      ...nothingSubmitted,
      ...(pickupStore
        ? {
            checkoutType: CHECKOUT_TYPE.PICKUP,
            scheduleSelected: { ...place, store_name: '', id: String(pickupStore) },
          }
        : {
            checkoutType: CHECKOUT_TYPE.DELIVERY,
            deliverySelected: { ...place, deliveryMethod: DELIVERY_METHOD.STANDARD_DELIVERY },
          }),
      delivery,
    }),
  );
  await dispatch(setOrderCartInfo());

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
    const { code } = (await call('GET /sandbox/codes')).body.at(-1);
    dispatch(confirmCredit((await isOTPValid(customerId, code)).orderPaymentToken));
  }
  dispatch(updateUsedCredit(amount));
};

/** All of her balance, as far as the purchase needs it. */
export const spendBalanceForTests = async (): Promise<void> => {
  await dispatch(getPaymentInfo());
  await dispatch(chooseBalance(true));
};

/** Cards and vouchers are taken on the card sheet. */
export const offerCardsForTests = async (): Promise<void> => {
  const payment_gateway_config = JSON.stringify({ default_payment_gateway: 'stripe' });
  await call('PUT /sandbox/remote-config', { body: { payment_gateway_config } });
  await refreshRemoteConfig();
};

/** What the providers have taken. */
export const chargesForTests = async (): Promise<number[]> =>
  (await call('GET /sandbox/charges')).body.map(({ amount }: { amount: number }) => amount);

type Way = 'card' | 'cash' | 'declined' | 'review' | 'cancel';

/** Until the provider's page is there, or the order has come to something without one. */
const waitForPage = async (order: Promise<unknown>) => {
  let hasEnded = false;
  void order.finally(() => {
    hasEnded = true;
  });
  while (!hasEnded && !getState().mercadopago.preferenceId && !getState().stripe.paymentIntent) {
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  return !hasEnded;
};

/** What she does on the provider's page that is open, and what the provider says of it. */
export const payOnPageForTests = async (way: Way): Promise<Record<string, string>> => {
  const { mercadopago, stripe } = getState();
  const page = stripe.paymentIntent
    ? `/payment-pages/card-sheet?client_secret=${stripe.paymentIntent}`
    : new URL(mercadopago.initPoint ?? '').href.replace(/^.*?(?=\/payment-pages)/, '');
  const { status, body } = await call(`POST ${page}`, { body: { way } });
  if (status !== 200) throw new Error(`The provider answers ${status}`);
  return body;
};

/**
 * Orders what the checkout holds. On the provider's page she pays in this `way`, if in any; `isClosed`
 * before it can say how that went.
 */
export const orderForTests = async (
  way?: Way,
  {
    isClosed = !way,
    subscription,
  }: { isClosed?: boolean; subscription?: SubscriptionDetails } = {},
) => {
  const type = subscription ? OrderType.SUBSCRIPTION : OrderType.ECOMMERCE;
  return payOrderForTests(dispatch(createOrder(type, subscription)), way, isClosed);
};

/** Pays an order, however it was begun. */
export const payOrderForTests = async <Answer>(
  order: Promise<Answer>,
  way?: Way,
  isClosed = !way,
): Promise<Answer> => {
  if (await waitForPage(order)) {
    if (getState().stripe.paymentIntent) expect(await dispatch(handToSheet())).toBe(true);
    const answer = way ? await payOnPageForTests(way) : {};
    if (getState().stripe.paymentIntent) {
      const isTaken = !isClosed && answer.outcome === 'paid';
      dispatch(finishStripeFlow(isTaken ? 'success' : { code: 'Canceled', message: 'Closed' }));
    } else dispatch(finishMercadoPagoFlow(isClosed ? {} : answer));
  }
  return order;
};
