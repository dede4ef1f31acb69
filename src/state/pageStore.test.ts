import { failNext } from '@/services/signInForTests';
import { until } from '@/utils/untilForTests';
import { beginPage, createPageStore, takePage } from './pageStore';
import { fetchProduct } from './product/productOperations';
import { fetchNearbyStores } from './product/storeStockOperations';
import { beginListing } from './search/beginListing';
import { fetchProducts } from './search/searchOperations';
import { selectAllProducts } from './search/searchSelectors';
import { stateStore } from './store';

const SNEAKER = 'tenis-casual-amapola-412306';
const BUNDLED = 'tenis-casual-lluvia-412750';

const termOf = ({ store }: ReturnType<typeof createPageStore>) =>
  store.getState().search.productsState.searchTerm;

test('each page has its own listing, which goes with it, also when its answer is late', async () => {
  const [first, second] = [createPageStore('first'), createPageStore('second')];
  const drawn = jest.fn();
  first.store.subscribe(drawn);
  await failNext('/v1/search/products', { delay: 100 });
  const late = first.store.dispatch(fetchProducts({ query: 'vestido' }));
  await new Promise((done) => setTimeout(done, 50));
  first.cover();
  drawn.mockClear();
  await second.store.dispatch(fetchProducts({ query: 'tenis' }));
  await late;
  expect([termOf(first), termOf(second), termOf(createPageStore('third'))]).toEqual([
    'vestido',
    'tenis',
    '',
  ]);
  expect(selectAllProducts(first.store.getState()).length).toBeGreaterThan(9);
  expect(drawn).not.toHaveBeenCalled();
  first.uncover();
  expect(drawn).toHaveBeenCalledTimes(1);

  const tooLate = second.store.dispatch(fetchProducts({ query: 'bolsa' }));
  second.close();
  await tooLate;
  expect(Object.keys(stateStore.getState().pages)).toEqual(['first']);
  first.close();
});

test('what one product’s page asks for makes no other page’s answer late', async () => {
  const [first, second] = [createPageStore('first'), createPageStore('second')];
  const load = async ({ store }: typeof first, urlKey: string) => {
    await store.dispatch(fetchProduct(urlKey));
    const sku = store.getState().product.selectedProduct?.sku ?? '';
    await store.dispatch(fetchNearbyStores(sku, 0, 0, '45'));
  };
  await Promise.all([load(first, SNEAKER), load(second, BUNDLED)]);
  expect([first, second].map(({ store }) => store.getState().product.nearbyStores.sku)).toEqual([
    '41230645',
    '41275045',
  ]);
  first.close();
  second.close();
});

test('a product’s page shows at once what the listing below it knows', async () => {
  const listing = createPageStore('listing');
  await listing.store.dispatch(fetchProducts({ query: '412306', type: 'autocomplete' }));
  const page = createPageStore('page', 'listing');
  void page.store.dispatch(fetchProduct(SNEAKER));
  expect(page.store.getState().product.preview?.sku).toBe('412306');
  page.close();
  listing.close();
});

test('a page that was begun is taken over by its screen, or goes when the next one begins', async () => {
  const never = beginPage();
  never.store.dispatch(beginListing({ query: 'vestido' }));
  const page = beginPage();
  page.store.dispatch(beginListing({ query: 'tenis' }));
  expect(takePage(page.id)).toBe(page);
  beginPage();
  await until(() => page.store.getState().search.productsState.status === 'success');
  expect(Object.keys(stateStore.getState().pages)).toEqual([page.id]);
  page.close();
});
