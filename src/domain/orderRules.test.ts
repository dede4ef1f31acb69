import { getTelephoneError, isPaymentFailure } from './orderFailures';
import { getOrderStep, isHandedOver, ORDER_STATUS_LABELS_DELIVERY } from './orderProgress';
import {
  getAppointmentTime,
  getFirstDateSchedules,
  getHoursSchedulesRangeForOrder,
  getLastDateSchedules,
} from './orderSchedule';
import { validateOrder } from './orderValidation';

test.each([
  ['PICKUP', 'scheduled', 3, false],
  ['PICKUP', 'COLLECTED', 4, true],
  // A layaway may end under this name.
  ['PICKUP', 'DELIVERED', 4, true],
  ['RETURN_DELIVERY', 'SHIPPED', 2, false],
  ['STANDARD_DELIVERY', 'DELIVERED', ORDER_STATUS_LABELS_DELIVERY.length, true],
  ['STANDARD_DELIVERY', 'READY', undefined, false],
  ['STANDARD_DELIVERY', 'CANCELLED', 6, false],
])('%s that is %s stands at step %s', (method, status, index, handedOver) => {
  const order = { status, delivery: { method } };
  expect(getOrderStep(order)?.index).toBe(index);
  expect(isHandedOver(order)).toBe(handedOver);
});

test('the slots of a day, and the days that have any', () => {
  const slot = (day: number, hour: number) => ({
    start_date: `2024-05-${day} ${hour}:00:00`,
    end_date: `2024-05-${day} ${hour + 1}:00:00`,
  });
  const slots = [slot(11, 10), slot(10, 10), slot(10, 12)];
  expect([getFirstDateSchedules(slots), getLastDateSchedules(slots)]).toEqual([
    '2024-05-10',
    '2024-05-11',
  ]);
  expect(getHoursSchedulesRangeForOrder(slots, '2024-05-10')).toEqual([
    { label: '10:00:00 - 11:00:00', slot: slots[1] },
    { label: '12:00:00 - 13:00:00', slot: slots[2] },
  ]);
  expect(getAppointmentTime(slot(10, 12))).toBe('2024-05-10 12:00');
  expect(getHoursSchedulesRangeForOrder(slots, '2024-05-12')).toEqual([]);
  expect(getHoursSchedulesRangeForOrder([], getFirstDateSchedules([]))).toEqual([]);
});

test.each([
  ['preference: no answer', true],
  ['strpflow: Canceled', true],
  ['MercadoPago error', false],
])('%s is a payment failure: %s', (message, expected) => {
  expect(isPaymentFailure(message)).toBe(expected);
});

test.each([
  ['{"delivery.shippingAddress.telephone":["x"]}', true],
  ['{"errors":{"delivery.shippingAddress.telephone":["x"]}}', false],
  ['null', false],
  ['Network request failed', false],
])('the refusal %s is about the telephone: %s', (message, expected) => {
  expect(getTelephoneError(new Error(message)).includes('telefónico')).toBe(expected);
});

describe('the check before an order is sent', () => {
  const address = {
    ...{ city: '', colony: '', email: '', firstname: '', lastname: '', municipality_id: '' },
    ...{ postcode: '', reference: '', state_id: '', state: '', street: '', telephone: '' },
    external_number: '',
  };
  const deliver = (delivery_method: 'pickup' | 'standard_delivery', shipping_fee = 0) => ({
    ...{ delivery_estimate: '', store_id: 1, billing_address: address, shipping_address: address },
    ...{ delivery_method, shipping_fee },
  });
  const totals = (grand_total: number) => ({
    ...{ subtotal: 0, itemsQty: 1, discountAmount: 0, subtotalWithDiscount: 0, shippingAmount: 0 },
    customTotals: { grand_total },
  });
  const item = {
    ...{ sku: '1', product_id: '1', name: '', image_urls: [], size: 0, qty: 1, division: '' },
    price: 0.1,
  };

  test.each([
    ['a sum of decimals', deliver('pickup'), [0.1, 0.2], 0.3, ''],
    ['another total', deliver('pickup'), [0.1, 0.2], 0.4, 'Total amount doens`t match'],
    ['a fee for a pickup', deliver('pickup', 49), [1], 50, 'Delivery type is pickup but'],
    ['a delivery with its fee', deliver('standard_delivery', 79), [1], 80, ''],
    ['nothing to pay', deliver('pickup'), [1], 0, 'There are some missing values'],
  ])('%s', (_case, delivery, adjusted_prices, total, error) => {
    const order = { items: [{ ...item, adjusted_prices }] };
    const result = validateOrder({ order, delivery }, delivery, totals(total));
    expect(result.error.startsWith(error)).toBe(true);
    expect(result.valid).toBe(error === '');
  });
});
