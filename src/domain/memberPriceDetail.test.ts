import type { EarningsMargin } from './margins';
import { getMemberPriceDetail } from './memberPriceDetail';
import type { ProductPromotion } from './product';

const ask = (
  memberPrice: number,
  customerPrice: number,
  margins: Partial<EarningsMargin>,
  { margin, reducedTo }: { margin?: number; reducedTo?: number } = {},
) => {
  const promotion: ProductPromotion | null = reducedTo
    ? { name: 'Hot Sale', client_type: 'MEMBER', required_quantity: 1, discounted_price: reducedTo }
    : null;
  const tier_prices = [
    { customer_group_id: 1, value: memberPrice },
    { customer_group_id: 4, value: customerPrice },
  ];
  return getMemberPriceDetail({
    product: {
      ...{ sku: '1', name: 'Bota', custom_attributes: [] },
      children: [{ sku: '101', name: '25', price: customerPrice, tier_prices }],
    },
    viewer: { isSocia: true, clientMode: false, margins },
    ...{ promotion, margin },
  });
};

const suggested = { cv_suggested_margin: true, cv_suggested_default_margin: 25 };
const custom = { custom_range_margin: true, earnings_margin_3: '30' };

test.each([
  ['her general margin', ask(299, 400, { earnings_margin: '40' }), [400, 101, 299, 40, 419, 120]],
  ['the margin of a band', ask(650, 800, custom), [800, 150, 650, 30, 845, 195]],
  ['a band without a margin', ask(1000, 1200, custom), [1200, 200, 1000, 20, 1200, 200]],
  [
    'a margin that she tries out',
    ask(650, 800, custom, { margin: 50 }),
    [800, 150, 650, 50, 975, 325],
  ],
  ['suggested prices', ask(400, 500, suggested), [500, 100, 400, null, 500, 100]],
  ['suggested prices, alike for all', ask(400, 400, suggested), [500, 100, 400, null, 500, 100]],
  [
    'a promotion for members',
    ask(400, 500, { earnings_margin: '30' }, { reducedTo: 350 }),
    [500, 150, 350, 30, 455, 105],
  ],
])('what a member earns with %s', (_, detail, [customerPrice, discount, memberPrice, ...rest]) => {
  const [margin, sellingPrice, profit] = rest;
  expect(detail).toMatchObject({ customerPrice, discount, memberPrice });
  expect(detail).toMatchObject({ margin, sellingPrice, profit });
});
