import { OrderDelivery } from './orderCodes';
import type { OrderKind } from './orderHistory';

interface OrderStep {
  status: string;
  /** What the customer reads while her order is here. */
  description: string;
  /** The position among the labels; past the last one, all of them are done. */
  index: number;
}

const REGISTERED =
  'Recibirás un correo de confirmación y más detalles una vez que se registre tu pago';
const PAID = 'Hemos recibido el pago de tu pedido. Pronto será recogido para su envío';
const READY = 'Confirme la fecha de entrega del pedido';
const ON_ITS_WAY = '¡Tu pedido está en camino! Te haremos saber cuándo tu pedido sea entregado';
const BOOKED = 'Tu cita está programada. Recoge tu pedido en la tienda con tu código de entrega';
const HANDED_OVER = '¡Tu pedido ha sido entregado! Contáctanos si necesitas ayuda';

const step = (status: string, index: number, description = ''): OrderStep => ({
  status,
  description,
  index,
});

const firstSteps = [step('CREATED', 0, REGISTERED), step('CONFIRMED', 1, PAID)];
const pickupSteps = [...firstSteps, step('READY', 2, READY), step('SCHEDULED', 3, BOOKED)];
const brokenOff = [step('FAILED', 5), step('CANCELED', 6)];
const expired = step('EXPIRED', 7);

export const ORDER_STATUS_MAP_PICKUP: OrderStep[] = [
  ...pickupSteps,
  step('COLLECTED', 4, HANDED_OVER),
  ...brokenOff,
  expired,
];

export const ORDER_STATUS_MAP_DELIVERY: OrderStep[] = [
  ...firstSteps,
  step('SHIPPED', 2, ON_ITS_WAY),
  step('DELIVERED', 4, HANDED_OVER),
  ...brokenOff,
  expired,
];

export const ORDER_STATUS_MAP_APARTADO: OrderStep[] = [
  ...pickupSteps,
  step('DELIVERED', 4, HANDED_OVER),
  ...brokenOff,
];

export const ORDER_STATUS_LABELS_PICKUP = [
  'Pedido registrado',
  'Pago confirmado',
  'Listo para programar cita',
  'Cita programada',
  'Pedido entregado',
];

export const ORDER_STATUS_LABELS_DELIVERY = [
  'Pedido registrado',
  'Pago confirmado',
  'Pedido enviado',
  'Pedido entregado',
];

export const ORDER_STATUS_LABELS_APARTADO = [
  'Pedido registrado',
  'Apartado',
  'Listo para programar cita',
  'Cita programada',
  'Entregado',
];

export const ORDER_STEP_LABELS: Record<OrderKind, string[]> = {
  delivery: ORDER_STATUS_LABELS_DELIVERY,
  // It travels like a delivery, to a counter near her.
  pickit: ORDER_STATUS_LABELS_DELIVERY,
  pickup: ORDER_STATUS_LABELS_PICKUP,
  apartado: ORDER_STATUS_LABELS_APARTADO,
};

interface PlacedOrder {
  status: string;
  delivery: { method: string };
}

export const isHomeDelivery = ({ delivery }: Pick<PlacedOrder, 'delivery'>): boolean =>
  delivery.method === OrderDelivery.STANDARD_DELIVERY ||
  delivery.method === OrderDelivery.RETURN_DELIVERY;

/** The backend spells it either way. */
const spell = (status: string) => status.toUpperCase().replace('CANCELLED', 'CANCELED');

/** Where an order stands; nothing for a status that no table knows. */
export const getOrderStep = (order: PlacedOrder): OrderStep | undefined => {
  const status = spell(order.status);
  // Layaways are collected like any pickup, but may end under a name of their own.
  const steps = isHomeDelivery(order)
    ? ORDER_STATUS_MAP_DELIVERY
    : [...ORDER_STATUS_MAP_PICKUP, ...ORDER_STATUS_MAP_APARTADO];
  return steps.find((candidate) => candidate.status === status);
};

export const isHandedOver = (order: PlacedOrder): boolean =>
  getOrderStep(order)?.description === HANDED_OVER;

/** It failed, was cancelled, or nobody fetched it in time. */
export const isBrokenOff = ({ status }: Pick<PlacedOrder, 'status'>): boolean =>
  [...brokenOff, expired].some((end) => end.status === spell(status));

/** Whether the money is there; an order that waits for it stands all the same. */
export const isPaid = (order: PlacedOrder): boolean =>
  !isBrokenOff(order) && (getOrderStep(order)?.index ?? 0) > 0;
