import { products } from './data/products';
import { call, memberToken, signIn, visitorToken } from './testCalls';

const customerToken = async () =>
  (await signIn('cliente@corvessa.example', 'cliente123')).body.AuthenticationResult.AccessToken;

/** A product under the named offer, and the SKU of a size that there is enough of. */
const under = (promotion: string, at = 0) => {
  const product = products.filter(
    ({ promotions, supply }) => supply === 'everywhere' && promotions[0]?.name === promotion,
  )[at];
  const size = product?.sizes[0];
  if (!product || !size) throw new Error(`Nothing under ${promotion}`);
  return { sku: size.sku, price: size.price, promotion: product.promotions[0] };
};

const fill = async (token: string, path: string, lines: { sku: string; qty: number }[]) => {
  const { body: id } = await call(`POST ${path}`, { token });
  for (const line of lines) {
    const body = { cartItem: { ...line, quote_id: id } };
    expect((await call(`POST /v1/carts/${id}/items`, { token, body })).status).toBe(200);
  }
  return id;
};

const totals = async (token: string, id: number, guide = false, credit = false) =>
  call(
    `GET /v1/api-composer/carts/${id}/totals?has_devolution_guide=${guide}&use_credit=${credit}`,
    { token },
  );

const sum = (amounts: number[]) =>
  amounts.reduce((total, amount) => total + Math.round(amount * 100), 0) / 100;

test('a member pays her prices, a customer the others, and promotions their rule', async () => {
  const plain = products.find(({ promotions, supply }) => !promotions[0] && supply === 'everywhere')
    ?.sizes[0];
  const halves = [0, 1, 2].map((at) => under('Promo 2do al 50%', at));
  const pack = under('Súper paquete');
  const lines = [
    { sku: plain?.sku ?? '', qty: 1 },
    ...halves.map(({ sku }) => ({ sku, qty: 1 })),
    { sku: pack.sku, qty: 3 },
  ];
  const member = await memberToken();
  const { body } = await totals(member, await fill(member, '/v1/customers/10001/carts', lines));
  const [dearest = 0, second = 0, cheapest = 0] = halves
    .map(({ price }) => price.member)
    .sort((a, b) => b - a);
  const saved = [second / 2, 2 * (pack.price.member - (pack.promotion?.discounted_price ?? 0))];
  expect(body.custom_totals.promotions.map(({ value }: { value: number }) => -value)).toEqual(
    saved,
  );
  const listed = plain && plain.price.member + dearest + second + cheapest + 3 * pack.price.member;
  expect(body).toMatchObject({ subtotal: listed, items_qty: 7, discount_amount: 0 });
  expect(body.custom_totals.grand_total).toBe(sum([listed ?? 0, ...saved.map((value) => -value)]));

  const visitor = await visitorToken();
  const seen = await totals(visitor, await fill(visitor, '/v1/carts', lines));
  expect(seen.body.items[0].price).toBe(plain?.price.customer);
  expect(seen.body.custom_totals.promotions).toHaveLength(1);
});

test('delivery, return guide, credit fee and coupon add up, to the cent', async () => {
  const token = await memberToken();
  const { sku, price } = under('Velmora Days');
  const id = await fill(token, '/v1/customers/10001/carts', [{ sku, qty: 3 }]);
  const address = {
    ...{ region: 'Jalisco', region_code: 'JAL', region_id: 774, country_id: 'MX' },
    ...{ street: ['Avenida Juárez 340'], city: 'Guadalajara', postcode: '44100' },
    ...{ firstname: 'Guadalupe', lastname: 'Hernández', email: '', telephone: '-' },
  };
  const send = (shipping_carrier_code: string) =>
    call(`POST /v1/carts/${id}/shipping-information`, {
      token,
      body: {
        addressInformation: {
          shipping_address: address,
          billing_address: address,
          shipping_carrier_code,
          shipping_method_code: 'flatrate',
        },
      },
    });
  expect((await send('flatratenine')).status).toBe(400);
  expect((await send('flatratetwo')).status).toBe(200);
  expect((await call(`PUT /v1/carts/${id}/coupons/bienvenida10`, { token })).status).toBe(200);

  const { body, headers } = await totals(token, id, true, true);
  expect(body.items[0].price).toBeLessThan(price.member);
  expect(body).toMatchObject({ shipping_amount: 79, coupon_code: 'BIENVENIDA10' });
  expect(body.items[1]).toMatchObject({ sku: '11263596', name: 'Semestralidad Finavel' });
  const paid = body.items.flatMap((item: { adjusted_prices: number[] }) => item.adjusted_prices);
  expect(sum(paid)).toBe(body.subtotal_with_discount);
  expect(sum([body.subtotal, body.discount_amount])).toBe(body.subtotal_with_discount);
  expect(body.custom_totals.grand_total).toBe(sum([...paid, 79, 30]));
  expect(headers.get('cart-total')).toBe(body.custom_totals.grand_total.toFixed(2));
});

test.each([
  ['unknown', 'NADA', 404],
  ['expired', 'VERANO20', 404],
  ['for larger bags', 'AHORRA150', 404],
  ['valid', 'BIENVENIDA10', 200],
])('a coupon that is %s', async (_, code, status) => {
  const token = await customerToken();
  const cheapest = products
    .filter(({ supply, listed }) => listed && supply === 'everywhere')
    .sort((a, b) => (a.sizes[0]?.price.customer ?? 0) - (b.sizes[0]?.price.customer ?? 0))[0];
  const lines = [{ sku: cheapest?.sizes[0]?.sku ?? '', qty: 1 }];
  const id = await fill(token, '/v1/customers/10002/carts', lines);
  expect((await call(`PUT /v1/carts/${id}/coupons/${code}`, { token })).status).toBe(status);
});

test('a bag is its owner’s alone, takes no more than there is, and follows her sign-in', async () => {
  const [visitor, member, customer] = await Promise.all([
    visitorToken(),
    memberToken(),
    customerToken(),
  ]);
  const { sku } = under('Velmora Days');
  const hers = await fill(member, '/v1/customers/10001/carts', [{ sku, qty: 2 }]);
  for (const token of [visitor, customer]) {
    expect((await call(`GET /v1/carts/${hers}/items`, { token })).status).toBe(404);
  }
  const body = { cartItem: { sku, qty: 999, quote_id: hers } };
  expect((await call(`POST /v1/carts/${hers}/items`, { token: member, body })).status).toBe(400);

  const found = await fill(visitor, '/v1/carts', [{ sku, qty: 1 }]);
  const handOver = { customerId: 10001, storeId: 1 };
  await call(`PUT /v1/carts/${found}`, { token: member, body: handOver });
  const { body: mine } = await call('GET /v1/carts/mine', { token: member });
  expect(mine).toMatchObject({ id: found, items: [{ sku, qty: 3 }] });
  expect((await call(`GET /v1/carts/${hers}/items`, { token: member })).status).toBe(404);
});
