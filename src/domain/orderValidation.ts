import type { CartTotals } from './cart';
import { DELIVERY_METHOD } from './deliveryMethods';
import type { OrderDeliveryInfo, OrderDocument } from './orderDocument';
import { toCents } from './prices';

export interface OrderValidationResult {
  /** Empty for a valid order. */
  error: string;
  valid: boolean;
}

/** Compares an order with what it was made from, before it is sent. */
export const validateOrder = (
  { order, delivery }: OrderDocument,
  chosenDelivery?: OrderDeliveryInfo | null,
  totals?: CartTotals,
): OrderValidationResult => {
  const error = findError({ order, delivery }, chosenDelivery, totals);
  return { error, valid: error === '' };
};

const findError: (...order: Parameters<typeof validateOrder>) => string = (
  { order, delivery },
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
  if (delivery.delivery_method !== DELIVERY_METHOD.PICKUP) return '';
  if (total !== adjusted + fee) {
    return 'Total amount doens`t match with adjusted price sum plus shipping amount from totals information';
  }
  return fee > 0 ? 'Delivery type is pickup but shipping fee is more than 0' : '';
};

/** In pesos, without the crumbs that sums of decimals leave. */
export const sumAdjustedPrices = (items: { adjusted_prices: number[] }[] = []): number =>
  items
    .flatMap(({ adjusted_prices }) => adjusted_prices)
    .reduce((cents, price) => cents + toCents(price), 0) / 100;
