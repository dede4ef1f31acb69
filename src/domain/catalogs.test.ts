import { describeOtherMargins } from './catalogs';

const general = (earnings_margin: string | number) => ({ earnings_margin });
const custom = (earnings_margin_1: number) => ({ custom_range_margin: true, earnings_margin_1 });

test.each([
  { type: 'CUSTOM', catalog: general('45'), store: general(30), told: 'Ganancia de 30%' },
  { type: 'CUSTOM', catalog: general('30'), store: general(30), told: undefined },
  {
    type: 'CUSTOM',
    catalog: custom(60),
    store: custom(50),
    told: 'Ganancia según el precio (50%, 40%, 30%, 20%)',
  },
  { type: 'CUSTOM', catalog: custom(60), store: custom(60), told: undefined },
  { type: 'REGULAR', catalog: general('45'), store: general(30), told: undefined },
] as const)('a $type catalog at $catalog beside a store at $store', (given) => {
  const { type, catalog, store, told } = given;
  expect(describeOtherMargins(type, catalog, store)).toBe(told);
});
