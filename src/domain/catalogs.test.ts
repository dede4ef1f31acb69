import { describeOtherMargins } from './catalogs';

test.each([
  { type: 'CUSTOM', catalog: '45', store: { earnings_margin: 30 }, told: 'Ganancia de 30%' },
  { type: 'CUSTOM', catalog: '30', store: { earnings_margin: 30 }, told: undefined },
  // Without a margin of her own yet, her store opens at the catalog's.
  { type: 'CUSTOM', catalog: '45', store: {}, told: undefined },
  { type: 'REGULAR', catalog: '45', store: { earnings_margin: 30 }, told: undefined },
] as const)('a $type catalog at $catalog % beside a store at $store', (given) => {
  const { type, catalog, store, told } = given;
  expect(describeOtherMargins(type, { earnings_margin: catalog }, store)).toBe(told);
});
