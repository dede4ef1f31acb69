import { SEMESTRALIDAD_ITEM_ID } from '@/config/constants';
import { PAYMENT_METHOD } from './orderCodes';
import type { OrderDetails, OrderKind } from './orderHistory';
import { getOrderStep, isBrokenOff, isHandedOver, isHomeDelivery, isPaid } from './orderProgress';
import { subtract, sum } from './prices';

const getCharged = ({ payment }: OrderDetails): number => sum(payment.map(({ amount }) => amount));

/** An order that was found by its number may be in no list, and tells only so much about itself. */
export const getOrderKind = (order: OrderDetails, listedAs?: OrderKind): OrderKind => {
  if (isHomeDelivery(order)) return listedAs === 'pickit' ? 'pickit' : 'delivery';
  const isLayaway = listedAs
    ? listedAs === 'apartado'
    : subtract(order.total_price, getCharged(order)) > 0;
  return isLayaway ? 'apartado' : 'pickup';
};

/** These are taken as soon as she orders. */
const TAKEN_AT_ONCE: string[] = [PAYMENT_METHOD.BALANCE, PAYMENT_METHOD.CREDIT];

export interface OrderAmounts {
  paid: number;
  dueNow: number;
  /** The rest of a layaway. */
  dueAtStore: number;
}

/** What is paid and what is left to pay; nothing of an order of which that can't be said any more. */
export const getOrderAmounts = (order: OrderDetails, kind: OrderKind): OrderAmounts | undefined => {
  if (!getOrderStep(order) || isBrokenOff(order)) return undefined;
  const { total_price, payment } = order;
  const isOpen = kind === 'apartado' && !isHandedOver(order);
  const dueAtStore = isOpen ? Math.max(0, subtract(total_price, getCharged(order))) : 0;
  const dueSoFar = subtract(total_price, dueAtStore);
  if (isPaid(order)) return { paid: dueSoFar, dueNow: 0, dueAtStore };
  const taken = payment.filter(({ payment_method }) =>
    TAKEN_AT_ONCE.includes(payment_method.toLowerCase()),
  );
  const paid = sum(taken.map(({ amount }) => amount));
  return { paid, dueNow: subtract(dueSoFar, paid), dueAtStore };
};

/** One row of what an order costs, or of what is paid. */
export interface OrderRow {
  label: string;
  /** The coupon. */
  detail?: string | null;
  /** Below zero, it is taken off. */
  amount: number | 'Gratis';
}

/** How an order's price comes about, and what of it is paid or left to pay. */
export const getOrderRows = (
  order: OrderDetails,
  kind: OrderKind,
): { costs: OrderRow[]; totals: OrderRow[] } => {
  const { delivery, devolution_guide_price: guide = 0, discount, coupon_code: detail } = order;
  const fee = order.products.find(isCreditFee);
  const shipping = isHomeDelivery(order) ? delivery.price : undefined;
  const full = sum([order.subtotal_price, shipping ?? 0, guide, -Math.abs(discount ?? 0)]);
  // Nothing names them: they are what else makes it cheaper.
  const promotions = subtract(full, order.total_price);
  const costs: (OrderRow | false | undefined)[] = [
    { label: 'Subtotal', amount: subtract(order.subtotal_price, fee?.price ?? 0) },
    typeof shipping === 'number' && { label: 'Envío', amount: orFree(shipping) },
    fee && { label: 'Semestralidad Finavel', amount: orFree(fee.price) },
    guide > 0 && { label: 'Guía de devolución', amount: guide },
    discount ? { label: 'Descuento', detail, amount: -Math.abs(discount) } : undefined,
    promotions > 0 && { label: 'Promociones', amount: -promotions },
  ];
  return { costs: costs.filter((row) => !!row), totals: getTotals(order, kind) };
};

const orFree = (price: number): OrderRow['amount'] => (price > 0 ? price : 'Gratis');

const getTotals = (order: OrderDetails, kind: OrderKind): OrderRow[] => {
  const amounts = getOrderAmounts(order, kind);
  if (!amounts) return [{ label: 'Total', amount: order.total_price }];
  const { paid, dueNow, dueAtStore } = amounts;
  return [
    { label: 'Total pagado', amount: paid },
    { label: dueAtStore > 0 ? 'Total a pagar ahora' : 'Total a pagar', amount: dueNow },
    { label: 'Total a pagar al recolectar en tienda', amount: dueAtStore },
  ].filter(({ amount }) => amount > 0);
};

/** The credit line's half-yearly charge travels with the products, but is none. */
export const isCreditFee = ({ id_art }: OrderDetails['products'][number]): boolean =>
  String(id_art) === SEMESTRALIDAD_ITEM_ID;
