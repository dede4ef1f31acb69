import { imagesOf } from './data/productAnswers';
import { stores } from './data/stores';
import type { Order } from './orderRecord';
import { creationOf, isCollected, isHandedOver, statusOf } from './orders';
import type { World } from './world';

const DAY_MS = 86_400_000;
/** Older orders are known by their totals only. */
const DETAILS_DAYS = 365;
const SURVEY_DAYS = 30;

const daysSince = (date: Date) => (Date.now() - date.getTime()) / DAY_MS;

/** 2024-06-30 17:05:00, by the clocks of Mexico City */
const localTime = (date: Date) =>
  date.toLocaleString('sv-SE', { timeZone: 'America/Mexico_City' }).slice(0, 19);

const hasDetails = ({ status, placedAt }: Order) =>
  status !== 'FAILED' && daysSince(placedAt) < DETAILS_DAYS;

/** An order in a list. */
export const toHistoryEntry = (world: World, order: Order) => ({
  // The stores give it their number as soon as it is taken in.
  ...(creationOf(world, order) === 'SUCCESS' && { orvale_id: order.number }),
  magento_order_id: order.id,
  status: statusOf(order),
  created_at: localTime(order.placedAt),
  grand_total: order.total,
  store_name: isCollected(order) ? stores.find(({ id }) => id === order.storeId)?.name : undefined,
  has_details: hasDetails(order),
  eligible_for_survey: isHandedOver(order) && daysSince(order.placedAt) < SURVEY_DAYS,
});

const deliveryMethodOf = (order: Order) => {
  if (isCollected(order)) return 'PICKUP';
  return order.hasReturnGuide ? 'RETURN_DELIVERY' : 'STANDARD_DELIVERY';
};

export const toDetails = (order: Order) => ({
  order_id: order.number,
  ...(isCollected(order) && { store_id: order.storeId }),
  status: statusOf(order),
  order_date: order.placedAt.toISOString().slice(0, 19).replace('T', ' '),
  delivery: {
    method: deliveryMethodOf(order),
    courierName: order.courier,
    guideNumber: order.guideNumber,
    price: order.shipping,
  },
  products: order.lines.map(({ product, size, qty, price }) => ({
    id_art: product.id,
    name: product.name,
    image: imagesOf(product)[0] ?? '',
    qty_ordered: qty,
    color: product.color.name,
    size_label: size.label,
    price,
  })),
  payment: order.payments.map(({ method, amount, reference, details }) => ({
    payment_method: method,
    amount,
    reference: reference ?? null,
    details: details?.map((entry) => ({ type: entry.type, amount: entry.amount })),
  })),
  mercado_pago_preference_id: order.preferenceId ?? null,
  shipping_address: order.address,
  subtotal_price: order.subtotal,
  total_price: order.total,
  devolution_guide_price: order.returnGuide,
  discount: order.discount,
  coupon_code: order.coupon ?? null,
});
