import { remoteConfigs } from '@/config/remoteConfig';
import type { ProductFull, ProductPromotion } from './product';
import { toPreview } from './productPreview';
import {
  getBoxPriceList,
  getProductPrice,
  getSummaryPrice,
  type Viewer,
  type ViewerPrice,
} from './viewerPrice';

const factorStore = 37;
const cheaperStore = 11;

beforeEach(() => {
  jest.spyOn(remoteConfigs, 'storesTaxesRatio').mockReturnValue([
    { store_id: factorStore, tax_percent_multiplier: 1.1 },
    { store_id: cheaperStore, tax_percent_multiplier: 0.9 },
  ]);
  jest.spyOn(remoteConfigs, 'promotionImage').mockReturnValue({ active: false });
});
afterEach(() => jest.restoreAllMocks());

const customer: Viewer = { isSocia: false, clientMode: false, margins: {} };
const member: Viewer = { ...customer, isSocia: true, margins: { earnings_margin: '30' } };
const client: Viewer = { ...member, clientMode: true };
const suggested = { cv_suggested_margin: true, cv_suggested_default_margin: 20 };
const viewers = {
  customer,
  'customer in a store with a factor': { ...customer, storeId: factorStore },
  'customer in a cheaper store': { ...customer, storeId: cheaperStore },
  member,
  'member in a store with a factor': { ...member, storeId: factorStore },
  'member at suggested prices': { ...member, margins: suggested },
  client,
  'client in a store with a factor': { ...client, storeId: factorStore },
  'client of a member at suggested prices': { ...client, margins: suggested },
};

const promotion: ProductPromotion = {
  name: 'Hot Sale',
  client_type: 'ANY',
  required_quantity: 1,
  discounted_price: 480,
  end_date: '2999-01-01T00:00:00.000Z',
};

const plain = { price_customer: 600, price_member: 500 };
const ranged = { ...plain, max_price_customer: 800, max_price_member: 700 };
const onePrice = { ...plain, max_price_customer: 600, max_price_member: 500 };
const reduced = { ...plain, previous_price_customer: 800, previous_price: 625 };
const promoted = { ...reduced, promotions: [promotion] };
const hers: ProductPromotion = { ...promotion, client_type: 'MEMBER' };
const promotedForMembers = { ...plain, promotions: [hers] };
const raised = { ...plain, promotions: [{ ...promotion, discounted_price: 550 }] };
const alike = { price_customer: 400, price_member: 400 };
const halfSecond = {
  ...reduced,
  promotions: [{ ...promotion, name: 'Promo 2do al 50%', required_quantity: 2 }],
};
const rangedHalfSecond = { ...halfSecond, ...ranged };

type Shown = Pick<ViewerPrice, 'price' | 'previousPrice' | 'discountPercentage' | 'maxPrice'>;

test.each<
  [
    who: keyof typeof viewers,
    what: string,
    Parameters<typeof getSummaryPrice>[0],
    ...shown: (number | null)[],
  ]
>([
  ['customer', 'plain', plain, 600, null, null, null],
  ['customer', 'ranged', ranged, 600, null, null, 800],
  ['customer', 'reduced', reduced, 600, 800, 25, null],
  ['customer', 'promoted', promoted, 480, 600, 20, null],
  ['customer', 'half-priced second', halfSecond, 600, null, null, null],
  ['customer in a store with a factor', 'ranged', ranged, 660, null, null, 800],
  ['customer in a cheaper store', 'ranged', ranged, 540, null, null, 800],
  ['customer in a cheaper store', 'of one price', onePrice, 540, null, null, null],
  ['customer in a store with a factor', 'promoted', promoted, 528, 660, 20, null],
  ['member', 'plain', plain, 500, null, null, null],
  ['member', 'ranged', ranged, 500, null, null, 700],
  ['member', 'reduced', reduced, 500, 625, 20, null],
  ['member', 'promoted', promoted, 480, 500, 4, null],
  ['member', "dearer than her price under everybody's promotion", raised, 550, null, null, null],
  ['member', 'half-priced second', halfSecond, 500, null, null, null],
  ['member in a store with a factor', 'reduced', reduced, 550, 687.5, 20, null],
  ['client', 'plain', plain, 650, null, null, null],
  ['client', 'ranged', ranged, 650, null, null, 910],
  ['client', 'reduced', reduced, 650, null, null, null],
  ['client', 'promoted', promoted, 625, null, null, null],
  ['client', 'half-priced second', halfSecond, 650, null, null, null],
  ['customer', 'ranged, half-priced second', rangedHalfSecond, 600, null, null, 800],
  ['customer', 'ranged, promoted', { ...promoted, ...ranged }, 480, 600, 20, null],
  ['client', 'ranged, half-priced second', rangedHalfSecond, 650, null, null, 910],
  ['client', 'ranged, promoted', { ...promoted, ...ranged }, 625, null, null, null],
  ['client in a store with a factor', 'plain', plain, 715, null, null, null],
  ['client of a member at suggested prices', 'ranged', ranged, 600, null, null, 800],
  ['client of a member at suggested prices', 'alike for all', alike, 480, null, null, null],
  ['client of a member at suggested prices', 'promoted', promoted, 480, null, null, null],
  ['customer', 'members-only promoted', promotedForMembers, 600, null, null, null],
  ['client', 'members-only promoted', promotedForMembers, 625, null, null, null],
  [
    'client of a member at suggested prices',
    'ranged, members-only promoted',
    { ...ranged, ...promotedForMembers },
    600,
    null,
    null,
    800,
  ],
])('%s, %s product', (who, _, product, price, previousPrice, discountPercentage, maxPrice) => {
  const shown: Shown = getSummaryPrice(product, viewers[who]);
  expect(shown.price).toBeCloseTo(price ?? Number.NaN);
  expect(shown).toMatchObject({ discountPercentage, maxPrice });
  if (previousPrice === null) expect(shown.previousPrice).toBeNull();
  else expect(shown.previousPrice).toBeCloseTo(previousPrice);
});

test('a card names the lower price first, also where the size that costs her more has it', () => {
  const margins = { custom_range_margin: true, earnings_margin_3: '90', earnings_margin_4: '1' };
  const product = { ...plain, price_member: 900, max_price_member: 1000 };
  const card = getSummaryPrice(product, { ...client, margins });
  expect(card).toMatchObject({ price: 1010, maxPrice: 1710 });
});

test.each([
  ['8 % under no offer', 500, 460, undefined, null],
  ['8 % under an offer that always counts', 500, 460, 'Súper precio', 8],
  ['9.91 %, which reads as 10', 999, 900, undefined, 10],
  ['9.4 %, which reads as 9', 1000, 906, undefined, null],
  ['a previous price below the price', 400, 460, 'Súper precio', null],
])('a reduction of %s', (_, previous_price_customer, price_customer, offer, percentage) => {
  const product = { price_customer, price_member: 1, previous_price_customer };
  const shown = getSummaryPrice({ ...product, offer_flag_customer: offer }, customer);
  expect(shown.discountPercentage).toBe(percentage);
  expect(shown.previousPrice).toBe(percentage && previous_price_customer);
});

test('a promotion on top of the season keeps both reductions apart', () => {
  expect(getSummaryPrice(promoted, customer).season).toEqual({
    percentage: 25,
    previousPrice: 800,
  });
  expect(getSummaryPrice({ ...promoted, previous_price: 530 }, member).season).toEqual({
    percentage: 6,
    previousPrice: null,
  });
  expect(getSummaryPrice({ ...plain, promotions: [promotion] }, member).season).toBeNull();
});

test("a campaign has its picture over discounts, but not for a member's clients", () => {
  jest.mocked(remoteConfigs.promotionImage).mockReturnValue({ active: true, image: 'buen-fin' });
  expect(getSummaryPrice(reduced, customer).promotionPicture).toBe('buen-fin');
  expect(getSummaryPrice(promoted, customer).promotionPicture).toBe('Hot Sale');
  expect(getSummaryPrice(plain, customer).promotionPicture).toBeNull();
  expect(getSummaryPrice(promoted, client).promotionPicture).toBeNull();
});

test('beside another product, small reductions stay quiet under every offer', () => {
  const small = { ...plain, previous_price_customer: 650, offer_flag_customer: 'Súper precio' };
  expect(getSummaryPrice(small, customer).discountPercentage).toBe(8);
  expect(getSummaryPrice(small, customer, 10).discountPercentage).toBeNull();
});

describe('on the product page', () => {
  const product: ProductFull = {
    sku: '851',
    name: 'Bota',
    custom_attributes: [
      { attribute_code: 'previous_price', value: '625' },
      { attribute_code: 'previous_price_customer', value: '800' },
    ],
    children: [
      [300, 360],
      [500, 600],
    ].map(([memberPrice = 0, price = 0], index) => ({
      sku: `8510${index}`,
      name: 'Bota',
      price,
      tier_prices: [
        { customer_group_id: 4, value: price },
        { customer_group_id: 1, value: memberPrice },
      ],
    })),
  };

  test.each(Object.entries(viewers))('a %s sees what her card said', (_, viewer) => {
    expect(getProductPrice(product, viewer)).toEqual(getSummaryPrice(reduced, viewer));
  });

  test('a member sees what she earns on the chosen size', () => {
    expect(getProductPrice(product, member, '85100')).toMatchObject({
      price: 300,
      publicPrice: 360,
      resale: { price: 390, profit: 90, margin: 30 },
    });
  });

  test('nothing that the member pays is in what her clients see', () => {
    const { price, ...rest } = getProductPrice(product, client, '85100');
    expect(price).toBe(390);
    expect(Object.values(rest).filter(Boolean)).toEqual([]);
  });

  test('her clients read the lowest price that a size has for them', () => {
    const ask = (viewer: Viewer, sizeSku?: string) =>
      getBoxPriceList(product, viewer, null, sizeSku).member.price;
    // 570 and 505: the size that costs her more is the cheaper one for them.
    const steep = { custom_range_margin: true, earnings_margin_2: '90', earnings_margin_3: '1' };
    expect([ask(client), ask(client, '85101'), ask(member)]).toEqual([300, 500, 500]);
    expect(ask({ ...client, margins: steep })).toBe(500);
  });

  test('while it loads, it names the price that its card does', () => {
    const known = toPreview({ ...ranged, product_id: '851', name: 'Bota', url_key: 'bota' });
    const ask = (viewer: Viewer) => getBoxPriceList(known, viewer, null).member.price;
    expect([ask(client), ask(member)]).toEqual([500, 700]);
  });

  test('while nobody knows her margins, her clients read no price', () => {
    const viewer = { ...client, margins: {} };
    expect(getProductPrice(product, viewer).price).toBeNull();
    expect(getProductPrice(product, { ...viewer, clientMode: false })).toMatchObject({
      price: 500,
      resale: null,
    });
  });

  test('a product without sizes has no price', () => {
    expect(getProductPrice({ ...product, children: [] }, member).price).toBeNull();
  });
});
