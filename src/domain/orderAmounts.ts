import { SEMESTRALIDAD_ITEM_ID } from '@/config/constants';
import { PAYMENT_METHOD } from './orderCodes';
import type { OrderDetails, OrderKind } from './orderHistory';
import { getOrderStep, isBrokenOff, isHandedOver, isHomeDelivery, isPaid } from './orderProgress';
import { subtract } from './payment';
import { sum } from './prices';

const getCharged = ({ payment }: OrderDetails): number => sum(payment.map(({ amount }) => amount));

/** An order that was found by its number is in no list, and tells only so much about itself. */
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

/** The credit line's half-yearly charge travels with the products, but is none. */
export const isCreditFee = ({ id_art }: OrderDetails['products'][number]): boolean =>
  String(id_art) === SEMESTRALIDAD_ITEM_ID;
