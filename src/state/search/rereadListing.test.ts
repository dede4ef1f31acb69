import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { setSelectedStore } from '@/state/user/userSlice';
import { Status } from '@/utils/status';
import { fetchNextPage, leaveListing, showListingInStore } from './listingOperations';
import { rereadListing } from './rereadListing';
import { fetchProducts, searchLandingProducts } from './searchOperations';
import { selectAllProducts, selectSearchExtras, selectSearchState } from './searchSelectors';
import { landingProductSuccess, listingReread } from './searchSlice';

const { dispatch, getState } = stateStore;
const hits = () => selectAllProducts(getState());

beforeEach(() => dispatch(leaveListing()));

test('read again, a listing has the prices of the day as far down as she has come', async () => {
  await dispatch(fetchProducts({ query: 'tenis' }));
  await dispatch(fetchNextPage());
  await dispatch(fetchNextPage());
  const today = hits();
  const { productQty: total, aggregations, page } = selectSearchExtras(getState());
  const yesterday = today.map((hit) => ({
    ...hit,
    _source: { ...hit._source, price_customer: 1 },
  }));
  dispatch(listingReread({ hits: yesterday, total, aggregations }));

  await failNext('/v1/search/products', { status: 500 });
  expect(await dispatch(rereadListing())).toBe(false);
  expect(hits()).toEqual(yesterday);

  expect(await dispatch(rereadListing())).toBe(true);
  expect(hits()).toEqual(today);
  expect([page, selectSearchExtras(getState()).page]).toEqual([3, 3]);

  // She goes on while they are read.
  dispatch(listingReread({ hits: yesterday, total, aggregations }));
  await failNext('/v1/search/products', { delay: 300 });
  const rereading = dispatch(rereadListing());
  await new Promise((done) => setTimeout(done, 50));
  await dispatch(fetchNextPage());
  expect(await rereading).toBe(true);
  expect(hits().slice(0, today.length)).toEqual(today);
  expect(hits().length).toBeGreaterThan(today.length);

  const reading = dispatch(rereadListing());
  dispatch(leaveListing());
  expect([await reading, hits()]).toEqual([false, []]);
});

test('so has a campaign', async () => {
  await dispatch(searchLandingProducts('/lp/especiales_liquidaciones', () => {}));
  const { landingProduct } = selectSearchState(getState());
  expect(landingProduct?.block_products).toBeTruthy();
  dispatch(landingProductSuccess({}));
  expect(await dispatch(rereadListing())).toBe(true);
  expect(selectSearchState(getState()).landingProduct).toEqual(landingProduct);
});

test('a listing follows her into another store, and goes on there', async () => {
  dispatch(setSelectedStore(5));
  await dispatch(fetchProducts({ query: 'tenis' }));
  dispatch(showListingInStore());
  while (selectSearchState(getState()).status === Status.LOADING) {
    await new Promise((done) => setTimeout(done, 5));
  }
  const requests = jest.spyOn(globalThis, 'fetch');
  dispatch(setSelectedStore(12));
  await dispatch(rereadListing());
  await dispatch(fetchNextPage());
  const searches = requests.mock.calls.map(([address]) => new URL(String(address)).searchParams);
  expect(searches.map((search) => search.get('store_id'))).toEqual(['12', '12']);
  requests.mockRestore();
  dispatch(setSelectedStore(undefined));
});
