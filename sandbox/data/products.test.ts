/*
 * Checks the generated assortment as a whole instead of single examples: unique codes, matching
 * prices, enough products in each special state, stock that runs down and filled landing pages.
 * The tests share one world and its stock, and only the stock test takes anything out.
 */
import { World } from '../world';
import { landingPageAt } from './landingPages';
import { toInventory, toProductFull, toSearchHit } from './productAnswers';
import type { Product } from './productRecord';
import { productByBarcode, productBySizeSku, products } from './products';
import { stockOf } from './stock';
import { ONLINE_STORE_ID } from './stores';

const world = new World();
/**
 * Pieces taken in one test stay taken for the tests after it, since nothing resets this world in
 * between.
 */
const stock = stockOf(world);
const listed = products.filter((product) => product.listed);

it('gives every size a SKU and a barcode of its own that lead back to it', () => {
  expect(listed.length).toBeGreaterThanOrEqual(700);
  const sizes = products.flatMap((product) => product.sizes.map((size) => ({ product, size })));
  // Compares sizes and products by identity, so the lookups must return the very objects of the
  // list, not equal copies. Collecting the wrong ones makes a failure show them all at once.
  const wrong = sizes.filter(
    ({ product, size }) =>
      size.sku.length !== product.id.length + 2 ||
      productBySizeSku(size.sku)?.size !== size ||
      productByBarcode(size.barcode) !== product,
  );
  expect(wrong).toEqual([]);
  expect(new Set(products.map(({ urlKey }) => urlKey)).size).toBe(products.length);
});

it('says the same prices on the card and on the page', () => {
  for (const product of listed) {
    const { _source: card } = toSearchHit(product, stock);
    // Reads the prices from the tiers of each size. A missing group becomes NaN through Number and
    // fails the comparison with the card.
    const pricesFor = (group: number) =>
      toProductFull(product).children.map(
        ({ tier_prices }) => tier_prices.find((tier) => tier.customer_group_id === group)?.value,
      );
    const member = pricesFor(1).map(Number);
    const customer = pricesFor(4).map(Number);
    expect([card.price_member, card.max_price_member]).toEqual([
      Math.min(...member),
      Math.max(...member),
    ]);
    expect([card.price_customer, card.max_price_customer]).toEqual([
      Math.min(...customer),
      Math.max(...customer),
    ]);
    // The second customer group must pay the same as the first, size by size.
    expect(pricesFor(7)).toEqual(customer);
    expect(card.price_member).toBeLessThan(card.price_customer);
    for (const promotion of product.promotions)
      expect(promotion.discounted_price).toBeLessThan(card.price_customer);
  }
});

/**
 * Returns a predicate for the table below. An expired promotion doesn't count, however well its
 * client and quantity match.
 */
const isPromoted = (client: string, quantity: number) => (product: Product) =>
  product.promotions.some(
    (promotion) =>
      promotion.client_type === client &&
      promotion.required_quantity === quantity &&
      new Date(promotion.end_date) > new Date(),
  );

// The first element of a row completes the test name, the second picks the products in that state.
it.each<[string, (product: Product) => boolean]>([
  ['new', ({ isNew }) => isNew],
  ['coming soon', ({ supply }) => supply === 'coming'],
  ['sold out', ({ supply }) => supply === 'soldOut'],
  ['partly sold out', ({ supply }) => supply === 'partly'],
  ['in one store only', ({ supply }) => supply === 'oneStore'],
  ['priced by size', ({ sizes }) => new Set(sizes.map(({ price }) => price.member)).size > 1],
  ...['Súper precio', 'Outlet Importados', 'Súper paquete', 'Ofertas'].map(
    (flag): [string, (product: Product) => boolean] => [
      flag,
      (product) => product.offerFlag === flag,
    ],
  ),
  [
    'an offer for customers only',
    (product) => !product.offerFlag && product.offerFlagCustomer !== '',
  ],
  ['promoted for everybody', isPromoted('ANY', 1)],
  ['promoted from the second piece', isPromoted('ANY', 2)],
  ['promoted for members', isPromoted('MEMBER', 1)],
  ['promoted for customers', isPromoted('CUSTOMER', 1)],
  ['a bundle for members', isPromoted('MEMBER', 2)],
  [
    'no longer promoted',
    ({ promotions }) => promotions.some(({ end_date }) => new Date(end_date) < new Date()),
  ],
])('has several products that are %s', (_state, fits) => {
  // At least six listed products must be in each state.
  expect(listed.filter(fits).length).toBeGreaterThan(5);
});

it('counts what is taken out of a store, until the next reset', () => {
  const product = listed.find(({ supply }) => supply === 'everywhere');
  const size = product?.sizes[0];
  if (!product || !size) throw new Error('Nothing is in stock');
  const left = stock.left(product, size, ONLINE_STORE_ID);

  // Asking for one piece too many must fail without taking any; otherwise the next line couldn't
  // take the full amount.
  expect(stock.take(product, size, ONLINE_STORE_ID, left + 1)).toBe(false);
  expect(stock.take(product, size, ONLINE_STORE_ID, left)).toBe(true);

  const inventory = toInventory(product, [ONLINE_STORE_ID], stock);
  expect(inventory?.availabilities[0]).toMatchObject({ sku: size.sku, is_available_online: false });
  expect(inventory?.inventories[0]?.availability[0]?.quantity).toBe(0);
  // A new world starts with the original amount, although this one has been emptied.
  expect(stockOf(new World()).left(product, size, ONLINE_STORE_ID)).toBe(left);
});

it('has products on every landing page that the shop links to', () => {
  // The first two paths differ only in a plus sign and a space, and both must lead to a filled
  // page.
  for (const path of [
    '/lp/velmora+days',
    '/lp/velmora days',
    '/lp/especiales_ultimaoportunidad',
    '/lp/marcas/tirelle',
  ]) {
    // A page that is missing or has no product blocks gives undefined or false here, which fails
    // the comparison instead of passing unnoticed.
    const page = landingPageAt(path, stock);
    expect(
      page && 'block_products' in page && page.block_products[0]?.products.length,
    ).toBeGreaterThan(5);
  }
  expect(landingPageAt('/lp/no-existe', stock)).toBeUndefined();
});
