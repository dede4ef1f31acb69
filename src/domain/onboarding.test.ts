import { getPeriod, type RenewalPackage } from './onboarding';

const packageOf = (period: number | null, period_type: string): RenewalPackage => ({
  ...{ id: 1, product_sku: '1', title: 'Vigencia', price: 149, description: null },
  period,
  period_type,
});

test.each([
  [6, 'MONTHS', '6 Meses'],
  [1, 'YEARS', '1 Año'],
  [2, 'YEARS', '2 Años'],
  [null, 'MONTHS', undefined],
  [null, 'YEARS', undefined],
])('%s %s last "%s"', (period, type, text) => {
  expect(getPeriod(packageOf(period, type))).toBe(text);
});
