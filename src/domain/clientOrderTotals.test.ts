import type { CustomCart, CustomCartItem } from './clientOrders';
import { findDearer, findOverpaid, reckonItems } from './clientOrderTotals';

test('what a client pays by the week is added up, also where its amounts are texts', () => {
  const item: CustomCartItem = JSON.parse(
    '{"qty": 2, "price": 500, "base_price": 400, "installment": {"weekly_payments": "100", "installment_weeks": "4", "downpayment": "150"}}',
  );
  expect(reckonItems([item], false)).toEqual({ client: 1100, member: 800, gain: 300 });
  expect(reckonItems([item], true)).toEqual({ client: 1000, member: 800, gain: 200 });
});

test.each([
  { bag: 'after the promotion', adjusted_prices: [439, 439], dearer: [439] },
  { bag: 'with one amount for both pieces', adjusted_prices: [878], dearer: [439] },
  { bag: 'that tells no quantity', qty: null, adjusted_prices: [439, 439], dearer: [439] },
  { bag: 'with its second piece at half price', adjusted_prices: [439, 219], dearer: [] },
  { bag: 'without it', adjusted_prices: null, dearer: [] },
])('what costs the member more than her client’s order says, in a bag $bag', (given) => {
  const item: CustomCartItem = JSON.parse(
    '{"sku": "1", "qty": 2, "price": 429, "base_price": 329}',
  );
  // As it comes from the network, whatever the types promise.
  const line = JSON.parse(JSON.stringify({ sku: '1', qty: 2, ...given }));
  expect(findDearer([item], [line], true).map(({ cost }) => cost)).toEqual(given.dearer);
});

test.each([
  ['what she had paid for a product that sold out', 1574, 975, 599],
  ['nothing while she still owes', 500, 975, 0],
  ['nothing for weeks rounded up to whole pesos', 976, 974.4, 0],
])('a member owes her client %s', (_, paid, grand_total, expected) => {
  const payment_detail = { paid, payments: [{}, {}, {}, {}] };
  const order: CustomCart = JSON.parse(
    JSON.stringify({ grand_total, selected_payment_option: { payment_detail } }),
  );
  expect(findOverpaid(order)).toBe(expected);
});
