import { remoteConfigs } from '@/config/remoteConfig';
import { getMarginByPrice, getMarginField } from './margins';
import {
  applyCorvessaRounding,
  calculateSellingPrice,
  getMultiplierByPercentage,
  getProductPricesBySize,
  getSpecialPriceByStore,
  roundUp,
} from './prices';

afterEach(() => jest.restoreAllMocks());

test.each([
  [0, 0],
  [0.4, 5],
  [4, 5],
  [99.01, 100],
  [100, 100],
  [100.2, 105],
  [101, 105],
  [105, 105],
  [106, 109],
  [107, 109],
  [108.5, 109],
  [109, 109],
  ['103', 105],
  ['', 0],
  [500 * 1.1, 550],
])('%s pesos are rounded to %s', (value, rounded) => {
  expect(applyCorvessaRounding(value)).toBe(rounded);
});

test('a text that is no price is rounded to nothing, with a warning', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(applyCorvessaRounding('abc')).toBe(0);
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('Incorrect value: abc'));
});

test('instalments are rounded up by the cents, not by what a computer adds to them', () => {
  expect([1352.0000000000002, 540.8, 202.75, 100.01].map(roundUp)).toEqual([1352, 541, 203, 101]);
  expect([25, 12.5, 4].map(getMultiplierByPercentage)).toEqual([1.25, 1.13, 1.04]);
});

const size = (sku: string, price: number, tiers: [group: number, value: number][]) => ({
  sku,
  name: sku,
  price,
  tier_prices: tiers.map(([customer_group_id, value]) => ({ customer_group_id, value })),
});
const children = [
  size('101', 500, [
    [7, 500],
    [1, 400],
  ]),
  size('102', 700, [
    [1, 560],
    [4, 700],
    [7, 710],
  ]),
  size('103', 700, [
    [4, 701],
    [1, 0],
  ]),
];

test.each([
  ['the dearest size while none is chosen', undefined, 700, 560],
  ['the chosen size, for customers of either group', '101', 500, 400],
  ['a size without a member price', '103', 701, null],
  ['the first size when the chosen one is gone', '999', 500, 400],
])('prices of %s', (_, sku, priceCustomer, priceSocia) => {
  expect(getProductPricesBySize({ children }, sku)).toEqual({ priceCustomer, priceSocia });
});

test('a store sells at its own factor', () => {
  jest
    .spyOn(remoteConfigs, 'storesTaxesRatio')
    .mockReturnValue([{ store_id: 37, tax_percent_multiplier: 0.9 }]);
  expect(getSpecialPriceByStore('599', 37)).toBeCloseTo(539.1);
  expect(getSpecialPriceByStore('599', 12)).toBe(599);
  expect(getSpecialPriceByStore('599')).toBe(599);
});

test('the margin follows the band of the member price', () => {
  const bands = { custom_range_margin: true, earnings_margin_3: '35', earnings_margin_4: '' };
  expect([299.99, 300, 499.99, 500, 999.99, 1000].map((p) => getMarginField(p, bands))).toEqual([
    'earnings_margin_1',
    'earnings_margin_2',
    'earnings_margin_2',
    'earnings_margin_3',
    'earnings_margin_3',
    'earnings_margin_4',
  ]);
  expect(getMarginByPrice(650, bands)).toBe(35);
  // What the editor shows in its place.
  expect(getMarginByPrice(2000, bands)).toBe(20);
  expect(getMarginByPrice(650, { earnings_margin: '40' })).toBe(40);
  expect(calculateSellingPrice(299, 40)).toBe(419);
});
