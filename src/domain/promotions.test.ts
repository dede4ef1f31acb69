import { setServerClock } from '@/utils/serverClock';
import type { ProductPromotion } from './product';
import { findPromoB, getProductTags } from './promotions';

const promotion = (changes: Partial<ProductPromotion>): ProductPromotion => ({
  name: 'Velmora Days',
  client_type: 'ANY',
  required_quantity: 1,
  discounted_price: 100,
  end_date: '2999-01-01T00:00:00.000Z',
  ...changes,
});

test.each<[changes: Partial<ProductPromotion>, forMembers: boolean, forCustomers: boolean]>([
  [{}, true, true],
  [{ client_type: 'MEMBER' }, true, false],
  [{ client_type: 'CUSTOMER' }, false, true],
  [{ required_quantity: 2 }, true, true],
  [{ required_quantity: 2, client_type: 'MEMBER' }, false, false],
  [{ required_quantity: 3 }, false, false],
  [{ end_date: '2020-01-01T00:00:00.000Z' }, false, false],
  [{ end_date: undefined }, false, false],
  [{ end_date: 'pronto' }, false, false],
])('promotion with %j: for members %s, for customers %s', (changes, member, customer) => {
  expect(findPromoB(promotion(changes), true)).toBe(member);
  expect(findPromoB(promotion(changes), false)).toBe(customer);
});

test("a promotion ends in Mexico City, by the shop's clock, wherever the phone is", () => {
  const endsAtMidnight = promotion({ end_date: '2024-06-30T23:59:59.000Z' });
  jest.useFakeTimers({ now: Date.parse('2024-07-01T05:59:00Z') });
  expect(findPromoB(endsAtMidnight, true)).toBe(true);
  setServerClock('Mon, 01 Jul 2024 06:01:00 GMT');
  expect(findPromoB(endsAtMidnight, true)).toBe(false);
  jest.useRealTimers();
});

test.each([
  ['Ofertas', 'Edición especial', 'Edición especial', true],
  ['Outlet Importados', 'Edición especial', 'Outlet Importados', false],
  ['', '', '', false],
  [undefined, undefined, '', false],
])('offer %j and label %j are tagged %j', (offer, label, promotionTag, isTag) => {
  expect(getProductTags(offer, label)).toEqual({ promotionTag, isTag });
});
