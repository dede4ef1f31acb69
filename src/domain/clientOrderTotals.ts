import type { CartTotalsLine } from './cart';
import type { CustomCart, CustomCartItem } from './clientOrders';
import { sum, toCents } from './prices';

/**
 * What the client pays for one piece: at once, or week by week where the order has a plan for it, whose
 * amounts may be numeric texts.
 */
const clientPriceOf = ({ price, installment }: CustomCartItem, isCash: boolean): number =>
  isCash || !installment
    ? price
    : installment.weekly_payments * installment.installment_weeks + Number(installment.downpayment);

const memberTotalOf = (items: CustomCartItem[]): number =>
  sum(items.map(({ qty, base_price }) => qty * base_price));

/** What the client pays for some products of her order, what they cost the member, and her gain. */
export const reckonItems = (items: CustomCartItem[], isCash: boolean) => {
  const client = sum(items.map((item) => item.qty * clientPriceOf(item, isCash)));
  const member = memberTotalOf(items);
  return { client, member, gain: sum([client, -member]) };
};

/** What the member earns with a whole order; nothing while either side of it is unknown. */
export const reckonGain = (grandTotal?: number, items: CustomCartItem[] = []): number => {
  // What was taken out of the order is neither paid nor bought.
  const cost = memberTotalOf(items.filter(({ status }) => status !== 'canceled'));
  return grandTotal && cost ? sum([grandTotal, -cost]) : 0;
};

/**
 * What a client has paid beyond her order: for products that were taken out of it since, or because they have
 * agreed on more. Weekly payments are whole pesos, and may come to a little more than the order.
 */
export const findOverpaid = ({ grand_total, selected_payment_option }: CustomCart): number => {
  const { paid = 0, payments = [] } = selected_payment_option?.payment_detail ?? {};
  const overpaid = sum([paid, -grand_total]);
  return overpaid > payments.length ? overpaid : 0;
};

/**
 * An order keeps the prices of its day. These products cost the member more in her bag, after a promotion
 * has ended, say, and leave her less than the order tells.
 */
export const findDearer = (items: CustomCartItem[], bag: CartTotalsLine[], isCash: boolean) =>
  items.flatMap((item) => {
    const line = bag.find(({ sku }) => sku === item.sku);
    // One amount for each piece, or one for all.
    const amounts = line?.adjusted_prices ?? [];
    const cost = sum(amounts) / (line?.qty || amounts.length);
    return toCents(cost) > toCents(item.base_price)
      ? [
          {
            name: item.name,
            before: item.base_price,
            cost,
            clientPays: clientPriceOf(item, isCash),
          },
        ]
      : [];
  });
