import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { fetchNextPage, leaveListing } from './listingOperations';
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
