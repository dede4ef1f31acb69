import { remoteConfigs } from '@/config/remoteConfig';
import { getPriceBox, type PriceBox, type PriceLine } from './priceBox';
import type { ProductPromotion } from './product';
import type { PriceList, Viewer } from './viewerPrice';

const FACTOR_STORE = 37;
beforeEach(() => {
  jest
    .spyOn(remoteConfigs, 'storesTaxesRatio')
    .mockReturnValue([{ store_id: FACTOR_STORE, tax_percent_multiplier: 2 }]);
});
afterEach(() => jest.restoreAllMocks());

const member: Viewer = { isSocia: true, clientMode: false, margins: { earnings_margin: '30' } };
const customer: Viewer = { ...member, isSocia: false };
const client: Viewer = { ...member, clientMode: true };

const promotion: ProductPromotion = {
  ...{ name: 'HOT SALE', client_type: 'ANY', required_quantity: 1, discounted_price: 400 },
  end_date: '2999-01-01T00:00:00.000Z',
};
const second = { ...promotion, name: 'Promo 2do al 50%', required_quantity: 2 };
const bundle: ProductPromotion = {
  ...{ name: 'Paquete', client_type: 'MEMBER', required_quantity: 3, discounted_price: 350 },
};

interface Prices {
  member?: number;
  customer?: number;
  before?: number;
  offerFlag?: string;
}

const list = ({ member = 500, customer = 600, before, offerFlag }: Prices): PriceList => {
  const shared = { previousPrice: before ?? null, maxPrice: null, offerFlag };
  return { member: { price: member, ...shared }, customer: { price: customer, ...shared } };
};

const ask = (
  viewer: Viewer,
  prices: Prices = {},
  promotions: { current?: ProductPromotion; bundle?: ProductPromotion } = {},
  isSizeSelected = true,
) =>
  getPriceBox({
    list: list(prices),
    viewer,
    isSizeSelected,
    currentPromo: promotions.current ?? null,
    superPaquetePromo: promotions.bundle ?? null,
  });

/** "Antes: ~800~ -25%" is struck through, "Precio oferta: *600*" stands out. */
const write = ({ label, amount, look, badge }: PriceLine) => {
  const mark = look ? { struck: '~', offer: '*' }[look] : '';
  return [label, `${mark}${amount}${mark}`, badge && `-${badge}%`].filter(Boolean).join(' ');
};

test.each<[string, () => PriceBox | null, PriceBox['layout'], ...string[]]>([
  ['a customer', () => ask(customer), 'customer plain', '600'],
  [
    'a customer under a small reduction',
    () => ask(customer, { customer: 1000, before: 1090 }),
    'customer plain',
    '1000',
  ],
  [
    'the same under an offer that always counts',
    () => ask(customer, { customer: 1000, before: 1090, offerFlag: 'Súper precio' }),
    'customer discount',
    'Antes: ~1090~ -8%',
    'Precio oferta: *1000*',
  ],
  [
    'a customer under a promotion',
    () => ask(customer, { before: 800 }, { current: promotion }),
    'customer discount',
    'Antes: ~600~ -33%',
    'Hot Sale: *400*',
  ],
  [
    'a customer whose second piece is cheaper',
    () => ask(customer, {}, { current: second }),
    'customer plain',
    '600',
  ],
  [
    'a member',
    () => ask(member, { before: 620 }, {}, false),
    'member discount',
    'Precio al público desde ~600~',
    'Precio soci@: ~620~ -19%',
    'Precio oferta: *500*',
  ],
  [
    'a member before she chose a size',
    () => ask(member, {}, {}, false),
    'member plain',
    'Precio al público desde: ~600~',
    'Precio soci@: 500',
  ],
  [
    'a member who pays what all pay',
    () => ask(member, { member: 600 }),
    'member plain',
    'Precio soci@: 600',
  ],
  [
    'the same at a discount',
    () => ask(member, { member: 600, before: 800 }),
    'member discount',
    'Antes ~800~ -25%',
    'Ahora *600*',
  ],
  [
    'a member under a promotion alone',
    () => ask(member, {}, { current: promotion }),
    'member promotion',
    'Precio al público desde: ~600~',
    'Precio soci@: ~500~ -20%',
    'Hot Sale: *400*',
  ],
  [
    'a member under a promotion on top of the season',
    () => ask(member, { before: 568 }, { current: promotion }),
    'member promotion',
    'Precio al público desde: ~600~',
    'Precio soci@: ~568~ -12%',
    'Dto. de temporada: ~500~ -20%',
    'Hot Sale: *400*',
  ],
  [
    'a member under a promotion after a small reduction',
    () => ask(member, { before: 526 }, { current: promotion }),
    'member promotion',
    'Precio al público desde: ~600~',
    'Precio soci@: ~500~ -5%',
    'Hot Sale: *400*',
  ],
  [
    'a member whose second piece is cheaper',
    () => ask(member, { before: 625 }, { current: second }),
    'member promotion',
    'Precio al público desde: ~600~',
    'Precio soci@: ~625~ -20%',
    'Dto. de temporada: *500*',
  ],
  [
    "a member's client",
    () => ask(client, { before: 800 }, { current: promotion, bundle }, false),
    'client',
    'Precio cliente desde 520',
  ],
  [
    'a member who pays less than a promotion for everybody',
    () => ask(member, { member: 380 }, { current: promotion }),
    'member promotion',
    'Precio al público desde: ~600~',
    'Precio soci@: ~380~',
    'Hot Sale: *400*',
  ],
  [
    'a bundle without a price',
    () => ask(member, {}, { bundle: { ...bundle, discounted_price: null } }),
    'member plain',
    'Precio al público : ~600~',
    'Precio soci@: 500',
  ],
  [
    'a member in a store with a factor',
    () => ask({ ...member, storeId: FACTOR_STORE }, { before: 568 }, { current: promotion }),
    'member promotion',
    'Precio al público desde: ~1200~',
    'Precio soci@: ~1136~ -12%',
    'Dto. de temporada: ~1000~ -20%',
    'Hot Sale: *800*',
  ],
])('the box of %s', (_, draw, layout, ...lines) => {
  const box = draw();
  expect(box?.layout).toBe(layout);
  expect(box?.lines.map(write)).toEqual(lines);
});

test('a bundle saves on as many pieces as it has', () => {
  const box = ask(member, {}, { bundle });
  expect(box?.bundle).toMatchObject({ piece: 500, quantity: 3, price: 1050, saving: 450 });
  expect(box?.report).toEqual({ price: 500, value: 350, coupon: 'Súper paquete' });
});

test.each([
  ['her margin', member, {}, { price: 390, profit: 90, margin: 30 }],
  [
    'suggested prices',
    { ...member, margins: { cv_suggested_margin: true } },
    {},
    { price: 500, profit: 200, margin: null },
  ],
  [
    'suggested prices under a promotion for everybody',
    { ...member, margins: { cv_suggested_margin: true } },
    { current: { ...promotion, discounted_price: 250 } },
    { price: 250, profit: 0, margin: null },
  ],
])('what a member earns with %s', (_, viewer, promotions, resale) => {
  expect(ask(viewer, { member: 300, customer: 500 }, promotions)?.resale).toEqual(resale);
});

test('a client is never told that something costs nothing', () => {
  const viewer = { ...client, margins: { cv_suggested_margin: true } };
  const { member: hers, customer: nobodys } = list({});
  const box = getPriceBox({
    ...{ viewer, isSizeSelected: true, currentPromo: null, superPaquetePromo: null },
    list: { member: hers, customer: { ...nobodys, price: null } },
  });
  expect(box).toBeNull();
});

test('credit is for the member alone', () => {
  expect(ask(member)?.credit?.total).toBeCloseTo(546.4);
  expect(ask(member)?.credit?.weekly).toBeCloseTo(68.3);
  expect([ask(client)?.credit, ask(client)?.resale, ask(customer)?.credit]).toEqual([
    null,
    null,
    null,
  ]);
});
