import type { CartTotals } from './cart';
import { DELIVERY_METHOD } from './deliveryMethods';
import type { OrderDeliveryInfo, OrderDocument, PaymentDetail } from './orderDocument';
import { toApartado } from './payment';
import { sum, toCents } from './prices';

interface OrderValidationResult {
  /** Empty for a valid order. */
  error: string;
  valid: boolean;
}

/** Compares an order with what it was made from, before it is sent. */
export const validateOrder = (
  document: OrderDocument,
  chosenDelivery?: OrderDeliveryInfo | null,
  totals?: CartTotals,
): OrderValidationResult => {
  const error = findError(document, chosenDelivery, totals);
  return { error, valid: error === '' };
};

const findError: (...order: Parameters<typeof validateOrder>) => string = (
  { order, delivery, payment_details },
  chosenDelivery,
  totals,
) => {
  if (!delivery || chosenDelivery?.delivery_method !== delivery.delivery_method) {
    return 'Internal delivery method is different from order creation information';
  }
  const adjusted = toCents(sumAdjustedPrices(order?.items));
  const total = toCents(totals?.customTotals?.grand_total ?? 0);
  const fee = toCents(delivery.shipping_fee);
  if (!adjusted || !total || Number.isNaN(fee)) {
    return 'There are some missing values on the order';
  }
  if (payment_details && !matchTotal(payment_details, total)) {
    return 'Payment details don`t match with total amount from totals information';
  }
  if (delivery.delivery_method !== DELIVERY_METHOD.PICKUP) return '';
  if (total !== adjusted + fee) {
    return 'Total amount doens`t match with adjusted price sum plus shipping amount from totals information';
  }
  return fee > 0 ? 'Delivery type is pickup but shipping fee is more than 0' : '';
};

/** In full, or with a layaway's deposit. */
const matchTotal = (details: PaymentDetail[], total: number): boolean => {
  const planned = toCents(sum(details.map(({ amount }) => amount)));
  return planned === total || planned === toCents(toApartado(total / 100).amount);
};

export const sumAdjustedPrices = (items: { adjusted_prices: number[] }[] = []): number =>
  sum(items.flatMap(({ adjusted_prices }) => adjusted_prices));
