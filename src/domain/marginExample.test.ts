import { getPriceExample } from './marginExample';
import {
  chooseMarginType,
  type EarningsMargin,
  fillMargins,
  findEditedMargins,
  findWrongMargin,
  getMarginsToSave,
  type MarginType,
} from './margins';

const weekly = (weeks: number, percentage: number, downPayment = 0): Partial<EarningsMargin> => ({
  weekly_installments: true,
  installment_weeks: weeks,
  installment_percentage: percentage,
  downpayment: downPayment > 0,
  downpayment_percentage: downPayment,
});
const general = (earnings_margin: string) => ({ earnings_margin });
const custom = { custom_range_margin: true };
const suggested = { cv_suggested_margin: true, cv_suggested_default_margin: 35 };

test.each<[string, Partial<EarningsMargin>, ...number[]]>([
  ['one margin', general('30'), 300, 1300, 1300],
  [
    'weeks and a down payment',
    { ...general('30'), ...weekly(4, 4, 40) },
    300,
    1300,
    1355,
    541,
    203,
  ],
  ['weeks alone', { ...general('40'), ...weekly(4, 4) }, 400, 1400, 1459, 15, 364],
  ['six weeks', { ...general('40'), ...weekly(6, 6, 40) }, 400, 1400, 1485, 594, 149],
  ['a band without a margin', { ...custom, ...weekly(8, 8, 25) }, 200, 1200, 1299, 324, 122],
  ['suggested prices', { ...suggested, ...weekly(4, 5, 10) }, 350, 1350, 1419, 142, 319],
  ['a margin with a fraction', general('12.5'), 125, 1130, 1130],
  ['no margin yet', {}, 300, 1300, 1300],
])('the example with %s', (_, margins, earning, priceWithMargin, finalPrice, ...payments) => {
  const example = getPriceExample(margins);
  expect(example).toMatchObject({ earning, priceWithMargin, finalPrice });
  const { downPayment, weeklyAmount } = example;
  expect([downPayment, weeklyAmount].slice(0, payments.length)).toEqual(payments);
});

test.each<[MarginType, Partial<EarningsMargin>, Partial<EarningsMargin>]>([
  ['general', { ...custom, earnings_margin: '1' }, { earnings_margin: '30' }],
  [
    'custom',
    { earnings_margin: '45', earnings_margin_2: '55' },
    {
      ...{ earnings_margin: '1', earnings_margin_1: '40', earnings_margin_2: '55' },
      ...{ earnings_margin_3: '30', earnings_margin_4: '20', custom_range_margin: true },
    },
  ],
  ['cv-suggested', { earnings_margin: '45' }, { cv_suggested_default_margin: 0 }],
])('who changes to %s saves what she sees', (type, margins, saved) => {
  const edited = { ...margins, ...chooseMarginType(type, margins) };
  expect(getMarginsToSave(type, edited)).toMatchObject(saved);
});

test('an editor of her store saves only what she has changed, however that was written before', () => {
  const saved = { ...custom, ...fillMargins({}), ...weekly(4, 4) };
  expect(findEditedMargins(saved, saved)).toEqual({});
  expect(findEditedMargins({ ...saved, ...weekly(8, 8) }, saved)).toEqual(weekly(8, 8));
});

test('who looks at the other types finds her own margins again', () => {
  let margins: Partial<EarningsMargin> = { earnings_margin: '60', earnings_margin_1: '90' };
  for (const type of ['custom', 'cv-suggested', 'general'] as const) {
    margins = { ...margins, ...chooseMarginType(type, margins) };
  }
  expect(margins).toMatchObject({ earnings_margin: '60', earnings_margin_1: '90' });
});

test.each<[Partial<EarningsMargin>, string | undefined]>([
  [general('150'), 'earnings_margin'],
  [general('0'), 'earnings_margin'],
  [general('100'), undefined],
  [{ ...custom, earnings_margin: '150', earnings_margin_1: '300' }, undefined],
  [{ ...custom, earnings_margin_3: '91', earnings_margin_4: '99' }, 'earnings_margin_3'],
  [{ ...suggested, earnings_margin: '150' }, undefined],
])('of the margins %o, the first out of bounds is %s', (margins, wrong) => {
  expect(findWrongMargin(margins)).toBe(wrong);
});
