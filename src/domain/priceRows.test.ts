import { getPriceRows, type PriceRow } from './priceRows';

type Question = Parameters<typeof getPriceRows>[0];

const base: Question = {
  cart: { total: 1000, shippingAmount: 0, customTotals: { grand_total: 1000 } },
  ...{ pieces: 2, usedBalance: 0, usedCredit: 0, amountNow: 1000, amountAtStore: 0 },
  ...{ isPickup: false, paysAtStore: false },
};

/** "Envío: Gratis | -Saldo utilizado: 200" */
const write = (rows: PriceRow[]) =>
  rows
    .flatMap((row) =>
      row.type === 'divider'
        ? []
        : `${row.type === 'discount' ? '-' : ''}${row.title}: ${row.value}`,
    )
    .join(' | ');

test.each<[string, Partial<Question>, string]>([
  ['a delivery', {}, 'Subtotal (2 productos): 1000 | Envío: Gratis | Total a pagar ahora: 1000'],
  [
    'one piece, paid at a till',
    { pieces: 1, paysAtStore: true },
    'Subtotal (1 producto): 1000 | Envío: Gratis | Total a pagar en tienda Corvessa: 1000',
  ],
  [
    'a delivery that she is looking at',
    { deliveryPrice: 79, amountNow: 1079 },
    'Subtotal (2 productos): 1000 | Envío: 79 | Total a pagar ahora: 1079',
  ],
  [
    'a layaway',
    { isPickup: true, amountNow: 50, amountAtStore: 950 },
    'Subtotal (2 productos): 1000 | Envío: Gratis | Total a pagar ahora: 50 | Total a pagar en Entrega en Tienda: 950',
  ],
  [
    'credit that is ticked and pays nothing yet',
    {
      cart: { total: 1099, customTotals: { grand_total: 1099 } },
      fee: { name: 'Semestre', amount: 99 },
      ...{ usedBalance: 200.5, amountNow: 799.5 },
    },
    'Subtotal (2 productos): 1000 | Envío: Gratis | Total antes de usar mi saldo: 1000 | -Saldo utilizado: 200.5 | Total a pagar ahora: 799.5',
  ],
  [
    'everything at once',
    {
      cart: {
        ...{ total: 1099, shippingAmount: 109, discountAmount: -150 },
        customTotals: { grand_total: 1038, devolution_guide_price: 30 },
        promotions: [{ promo_id: 7, title: '2x1', value: -50 }],
      },
      fee: { name: 'Semestre', amount: 99 },
      ...{ usedBalance: 200, usedCredit: 399, amountNow: 439 },
    },
    'Subtotal (2 productos): 1000 | Envío: 109 | Guía de devolución: 30 | -Cupón de descuento: 150 | Semestre: 99 | -2x1: 50 | ' +
      'Total antes de usar mi saldo/crédito: 1038 | -Saldo utilizado: 200 | -Crédito utilizado: 399 | Total a pagar ahora: 439',
  ],
])('%s', (_, question, rows) => {
  expect(write(getPriceRows({ ...base, ...question }))).toBe(rows);
});
