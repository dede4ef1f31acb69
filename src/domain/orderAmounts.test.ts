import { getOrderAmounts, getOrderKind, getOrderRows } from './orderAmounts';
import type { OrderDetails, OrderKind } from './orderHistory';

const orderOf = (
  method: string,
  status: string,
  total_price: number,
  ...parts: [payment_method: string, amount: number][]
): OrderDetails => ({
  ...{ order_id: 1, order_date: '', products: [], subtotal_price: total_price },
  ...{ status, total_price, delivery: { method } },
  payment: parts.map(([payment_method, amount]) => ({ payment_method, amount })),
});

const fee: OrderDetails['products'][number] = {
  ...{ id_art: '112635', name: 'SEMESTRALIDAD', image: '', qty_ordered: 1, color: '' },
  ...{ size_label: '', price: 99 },
};

test.each<[string, OrderDetails, OrderKind | undefined, OrderKind]>([
  ['a delivery', orderOf('RETURN_DELIVERY', '', 10, ['stripe', 10]), undefined, 'delivery'],
  ['to a point', orderOf('STANDARD_DELIVERY', '', 10, ['stripe', 10]), 'pickit', 'pickit'],
  ['a pickup', orderOf('PICKUP', '', 0.3, ['stripe', 0.1], ['balance', 0.2]), undefined, 'pickup'],
  ['a layaway', orderOf('PICKUP', '', 10, ['stripe', 1]), undefined, 'apartado'],
  ['a layaway paid at once', orderOf('PICKUP', '', 10, ['credit', 10]), 'apartado', 'apartado'],
])('%s is told by what the order says, and by its list', (_name, order, listedAs, kind) => {
  expect(getOrderKind(order, listedAs)).toBe(kind);
});

test.each<[status: string, kind: OrderKind, amounts: number[] | undefined]>([
  ['CREATED', 'pickup', [20, 80.1, 0]],
  ['CREATED', 'apartado', [20, 80.1, 899.9]],
  ['READY', 'apartado', [100.1, 0, 899.9]],
  ['COLLECTED', 'apartado', [1000, 0, 0]],
  ['CANCELLED', 'apartado', undefined],
  ['ON HOLD', 'apartado', undefined],
])('%s, a %s has so much paid, due now, and due at the store', (status, kind, amounts) => {
  const total = kind === 'apartado' ? 1000 : 100.1;
  const order = orderOf('PICKUP', status, total, ['mercadopago', 80.1], ['BALANCE', 20]);
  const { paid, dueNow, dueAtStore } = getOrderAmounts(order, kind) ?? {};
  expect(amounts && [paid, dueNow, dueAtStore]).toEqual(amounts);
  expect(paid === undefined).toBe(amounts === undefined);
});

test.each<[name: string, OrderKind, Partial<OrderDetails>, rows: string]>([
  [
    'a delivery on credit, with all that can come along',
    'delivery',
    {
      ...{ status: 'SHIPPED', products: [fee] },
      ...{ subtotal_price: 1099.1, discount: -50, coupon_code: 'HOLA', devolution_guide_price: 30 },
      delivery: { method: 'STANDARD_DELIVERY', price: 0 },
    },
    'Subtotal 1000.1 | Envío Gratis | Semestralidad Finavel 99 | Guía de devolución 30 | Descuento HOLA -50 | Promociones -79.1 || Total pagado 1000',
  ],
  ['a pickup', 'pickup', {}, 'Subtotal 1000 || Total pagado 1000'],
  [
    'a layaway that isn’t paid yet',
    'apartado',
    { status: 'CREATED' },
    'Subtotal 1000 || Total a pagar ahora 50 | Total a pagar al recolectar en tienda 950',
  ],
  ['a cancelled order', 'pickup', { status: 'CANCELLED' }, 'Subtotal 1000 || Total 1000'],
])('the rows of %s', (_name, kind, details, rows) => {
  const order = { ...orderOf('PICKUP', 'READY', 1000, ['stripe', 50]), ...details };
  const { costs, totals } = getOrderRows(order, kind);
  const written = [costs, totals].map((part) =>
    part
      .map(({ label, detail, amount }) => [label, detail, amount].filter(Boolean).join(' '))
      .join(' | '),
  );
  expect(written.join(' || ')).toBe(rows);
});
