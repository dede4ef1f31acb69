import { services } from '@/config/buildSettings';
import type { ShippingInformation } from '@/domain/addresses';
import type { PartialBalance } from '@/domain/balances';
import type { CartId } from '@/domain/cart';
import type { CustomerNumber } from '@/domain/customer';
import type { OrderType } from '@/domain/orderCodes';
import type { OrderDocument } from '@/domain/orderDocument';
import type { OrderSchedule, ScheduleSlot } from '@/domain/orderSchedule';
import { logInfo, logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { readOk } from './answers';
import { type ExtraHeader, fetcher } from './fetcher';
import { pollingRequest } from './polling';

/** With what a customer can pay a purchase, apart from cards. */
export interface PaymentMethodsInfo {
  balance?: { total_balance?: number; partial_balances?: PartialBalance[] };
  credit?: { limit?: number; can_buy?: boolean; activation?: number };
}

export interface OrderCreationStatus {
  /** The order's number as the customer knows it. */
  p_order_id: number | string;
  /** "SUCCESS" or "FAILED" in the end. */
  status: string;
}

interface Payer {
  firstName: string;
  lastName: string;
  email: string;
}

type OrderId = number | string;

const encode = encodeURIComponent;
const preferencesUrl = `${services.url}/v1/payments/preferences`;
const intentsUrl = `${services.url}/v1/payments/stripe-payment-intent`;

const post = (url: string, body: object, headers: ExtraHeader[] = []) =>
  fetcher(url, 'POST', JSON.stringify(body), {}, headers);

const reasonOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** Marks what goes wrong with a provider, so that it isn't taken for a refused order. */
const marked = async <Answer>(mark: string, request: () => Promise<Answer>): Promise<Answer> => {
  try {
    return await request();
  } catch (error) {
    throw new Error(`${mark}: ${reasonOf(error)}`);
  }
};

export const getPaymentMethods = async (
  customerId: CustomerNumber,
  items?: { product_id: string; qty: number; price: number }[],
): Promise<PaymentMethodsInfo> =>
  readOk(
    await post(`${services.url}/v1/api-composer/customers/${encode(customerId)}/payment-methods`, {
      items,
    }),
    'Failure getting payment methods',
  );

const scheduleQuery = (storeId: string, orderId: OrderId) =>
  `?storeId=${encode(storeId)}&orderId=${encode(orderId)}`;

/** When a store can hand an order over. */
export const getSchedules = async (storeId: string, orderId: OrderId): Promise<ScheduleSlot[]> =>
  readOk(
    await fetcher(`${services.url}/v1/scheduler/availabilities${scheduleQuery(storeId, orderId)}`),
    'No se pudo traer las programaciones',
  );

export const setSchedules = async (appointment: {
  store_id: string;
  order_id: OrderId;
  customer_id: CustomerNumber;
  /** 2024-05-10 10:00 */
  scheduled_date: string;
}): Promise<unknown> =>
  readOk(
    await post(`${services.url}/v1/scheduler/schedules`, appointment),
    'No se pudo guardar la programacion',
  );

export const getScheduleInfo = async (storeId: string, orderId: OrderId): Promise<OrderSchedule> =>
  readOk(
    await fetcher(`${services.url}/v1/scheduler/schedules${scheduleQuery(storeId, orderId)}`),
    'No se pudo obtener la programacion',
  );

/** A refusal fails with the backend's explanation as JSON text. */
export const createOrder = async (
  order: OrderDocument | undefined,
  cartTotal: string,
  paymentToken?: string | null,
): Promise<{ m_order_id: OrderId }> => {
  if (!order) throw new Error('Invalid order information');
  const response = await post(`${services.url}/v1/orders/`, order, [
    { key: 'cart-total', value: cartTotal },
    { key: 'platform', value: 'app' },
    ...(paymentToken ? [{ key: 'payment-token', value: paymentToken }] : []),
  ]);
  const answer = await response.json();
  if (response.status !== 200) throw new Error(JSON.stringify(answer));
  return answer;
};

const orderUrl = (orderId: OrderId) => `${services.url}/v1/orders/${encode(orderId)}`;

/** Ends with the first status other than "PENDING", or fails once nobody waits for it any more. */
export const getOrderCreationStatus = (
  orderId: OrderId,
  isAwaited?: () => boolean,
): Promise<OrderCreationStatus> =>
  pollingRequest({
    url: orderUrl(orderId),
    validate: ({ status }: OrderCreationStatus) => Boolean(status) && status !== 'PENDING',
    isAwaited,
  });

/** Asks once. One that waits for its payment isn't placed yet. */
export const isOrderPlaced = async (orderId: OrderId): Promise<boolean> => {
  const response = await fetcher(orderUrl(orderId));
  if (response.status === 404) return false;
  const { status } = await readOk<OrderCreationStatus>(response, 'Failure getting the order');
  return status === 'SUCCESS';
};

/** What the provider's web checkout needs to take a payment. */
export const createPreference = ({
  title,
  price,
  customer,
  orderId,
  storeId,
  orderType,
}: {
  title: string;
  price: string;
  customer: Payer;
  orderId: OrderId;
  storeId: string;
  orderType: OrderType;
}): Promise<{ preference_id: string; init_point: string }> =>
  marked('preference', async () => {
    const response = await post(preferencesUrl, {
      order_id: orderId,
      store_id: storeId,
      channel: 'mobile',
      order_type: orderType,
      items: [{ title, quantity: 1, unit_price: price }],
      customer: toCustomer(customer),
    });
    const answer = await response.json();
    if (!answer?.preference_id) throw new Error('Error getting Preference for MP');
    return answer;
  });

/** What the card sheet needs to take a payment. */
export const createPaymentIntent = ({
  orderId,
  amount,
  storeId,
  customer,
}: {
  orderId: OrderId;
  amount: string;
  storeId: string;
  customer: Payer;
}): Promise<{ client_secret: string }> =>
  marked('strpflow', async () => {
    const response = await post(
      intentsUrl,
      {
        order_id: orderId,
        amount,
        store_id: storeId,
        customer: toCustomer(customer),
        channel: 'mobile',
      },
      [{ key: 'x-channel', value: 'app' }],
    );
    const answer = await response.json();
    if (!answer?.client_secret) throw new Error('Error getting payment intent for Stripe');
    return answer;
  });

const toCustomer = ({ email, firstName, lastName }: Payer) => ({
  email: email.toLowerCase(),
  first_name: firstName,
  last_name: lastName,
});

/** How an order was paid through the card sheet. */
export const getDetailStripe = (
  intentId: string,
): Promise<{ payment_method?: { type: string; brand?: string; voucher_url?: string } }> =>
  marked('stripeDetails', async () => (await fetcher(`${intentsUrl}/${encode(intentId)}`)).json());

/** Where the web checkout of a preference begins. */
export const getInitPoint = async ({
  preferenceId,
}: {
  preferenceId?: string | null;
}): Promise<string | null | undefined> => {
  if (!preferenceId) return null;
  return marked('preference', async () => {
    const answer = await (await fetcher(`${preferencesUrl}/${encode(preferenceId)}`)).json();
    return answer?.init_point;
  });
};

/** The provider's page on how to pay an order that isn't paid yet. */
export const getMercadoPagoPaymentRef = async (
  reference: string,
): Promise<{ external_resource_url?: string }> => {
  const response = await fetcher(`${services.url}/v1/payments/${encode(reference)}`);
  if (!response.ok) {
    throw new Error(`Error getting mercado pago payment reference - status ${response.status}`);
  }
  return response.json();
};

/** Tells a cart where it goes, so that its totals include the shipping. */
export const setShippingInformation = async (
  cartId: CartId = 0,
  shippingInformation: ShippingInformation,
): Promise<unknown> => {
  const about = { step: ORDER.SET_SHIPPING_INFORMATION, cartId, shippingInformation };
  try {
    const response = await post(
      `${services.url}/v1/carts/${encode(cartId)}/shipping-information`,
      shippingInformation,
    );
    const answer = await readOk(
      response,
      `Set user shipping information failure:\nstatus: ${response.status}`,
    );
    logInfo({ ...about, messsage: 'Set user shipping information success', response: answer });
    return answer;
  } catch (error) {
    logWarning({ ...about, messsage: 'Set user shipping information failure', error });
    throw error;
  }
};

export const paymentsService = {
  getSchedules,
  setSchedules,
  getPaymentMethods,
  createPreference,
  createPaymentIntent,
  getInitPoint,
  createOrder,
  getOrderCreationStatus,
};
