import type { CustomCartItem } from './clientOrders';
import { reckonItems } from './clientOrderTotals';

test('what a client pays by the week is added up, also where its amounts are texts', () => {
  const item: CustomCartItem = JSON.parse(
    '{"qty": 2, "price": 500, "base_price": 400, "installment": {"weekly_payments": "100", "installment_weeks": "4", "downpayment": "150"}}',
  );
  expect(reckonItems([item], false)).toEqual({ client: 1100, member: 800, gain: 300 });
  expect(reckonItems([item], true)).toEqual({ client: 1000, member: 800, gain: 200 });
});
