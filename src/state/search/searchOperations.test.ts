import type { SearchRequestFilter } from '@/domain/search';
import { getSelectedFiltersForRequest } from '@/domain/searchRequest';
import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { toastBoard } from '@/utils/toastBoard';
import {
  fetchMoreProducts,
  fetchProducts,
  searchByLink,
  searchLandingProducts,
} from './searchOperations';
import {
  selectAllProducts,
  selectAllProductsBy2Columns,
  selectAvailableSizesInFavoriteOrDarkStores,
  selectSearchExtras,
  selectSearchState,
} from './searchSelectors';
import {
  landingProductResetState,
  productsExtrasReset,
  productsResetProductList,
  updateSearchTerm,
} from './searchSlice';

const { dispatch, getState } = stateStore;
const SEARCH = '/v1/search/products';
const LANDING = '/v1/api-composer/lp';

const state = () => selectSearchState(getState());
const extras = () => selectSearchExtras(getState());
const hits = () => selectAllProducts(getState());
const only = (filterName: string, key: string): SearchRequestFilter =>
  getSelectedFiltersForRequest([{ filterName, key }]);
const settled = (status: () => string) =>
  new Promise<void>((done) => {
    const stop = stateStore.subscribe(() => {
      if (status() === 'loading') return;
      stop();
      done();
    });
  });

/** As the listing does when it closes. */
const closeListing = () => {
  dispatch(landingProductResetState());
  dispatch(productsResetProductList());
  dispatch(productsExtrasReset());
  dispatch(updateSearchTerm(''));
};
beforeEach(closeListing);

test('a listing shows what is in stock, page by page, until nothing more comes', async () => {
  await dispatch(fetchProducts({ query: 'vestido' }));
  const first = hits();
  expect(state()).toMatchObject({ status: 'success', searchTerm: 'vestido' });
  expect(first.length).toBeGreaterThan(9);
  expect(first.length).toBeLessThan(18);
  expect(extras().productQty).toBeGreaterThan(18);

  await dispatch(fetchMoreProducts(18));
  expect(extras().page).toBe(2);
  expect(hits().length).toBeGreaterThan(first.length);
  expect(hits().slice(0, first.length)).toEqual(first);
  const [left, right] = selectAllProductsBy2Columns(getState());
  expect([left?.[1], right?.[1]]).toEqual([hits()[2], hits()[3]]);

  await dispatch(fetchMoreProducts(180));
  expect([extras().page, state().previousSearchRetrievedResults]).toEqual([2, false]);
  await dispatch(fetchProducts({ query: 'vestido' }));
  expect([extras().page, state().previousSearchRetrievedResults]).toEqual([1, true]);
  expect(hits()).toEqual(first);
});

test('only the latest search fills the listing, and no page of an older one', async () => {
  await dispatch(fetchProducts({ filters: only('division', 'ROPA') }));
  await failNext(SEARCH, { delay: 200, times: 2 });
  const late = [
    dispatch(fetchMoreProducts(18)),
    dispatch(fetchProducts({ filters: only('division', 'ROPA') })),
  ];
  await new Promise((done) => setTimeout(done, 50));
  await dispatch(fetchProducts({ filters: only('brand', 'TIRELLE') }));
  await Promise.all(late);
  expect(new Set(hits().map(({ _source }) => _source.brand))).toEqual(new Set(['TIRELLE']));
  expect(extras().page).toBe(1);
  expect(state()).toMatchObject({ status: 'success', moreProductsStatus: 'idle' });
});

test.each([
  { status: 500, times: 2 },
  { drop: true, times: 4 },
])('after %j the listing stays', async (fault) => {
  const toast = jest.spyOn(toastBoard, 'show').mockClear();
  await dispatch(fetchProducts({ query: 'bolsa' }));
  const before = hits();
  await failNext(SEARCH, fault);
  await dispatch(fetchProducts({ query: 'reloj' }));
  expect(toast).not.toHaveBeenCalled();
  await dispatch(fetchMoreProducts(18));
  expect(toast.mock.lastCall?.[0].text1).toBe('Ha ocurrido un error al obtener los resultados');
  expect(state()).toMatchObject({ status: 'failed', moreProductsStatus: 'failed' });
  expect(state().searchTerm).toBe('reloj');
  expect(hits()).toEqual(before);
});

test('a brand opens its page, and a product number its product', async () => {
  const onProductPageFound = jest.fn();
  await dispatch(fetchProducts({ query: '412306', onProductPageFound }));
  expect(onProductPageFound).toHaveBeenCalledWith(expect.stringMatching(/-412306$/));
  expect([hits().length, extras().productQty]).toEqual([1, 1]);

  await dispatch(fetchProducts({ query: 'tirelle', onProductPageFound }));
  expect(extras()).toMatchObject({ landingPath: '/lp/marcas/tirelle', productQty: 0 });
  await settled(() => state().landingProductStatus);
  expect(state().landingProduct?.search_link).toBe('/buscar?brand=TIRELLE');
  expect(onProductPageFound).toHaveBeenCalledTimes(1);
});

describe('a landing page', () => {
  const openSearchLink = jest.fn();
  beforeEach(() => openSearchLink.mockClear());

  test('takes the place of the listing before it', async () => {
    dispatch(searchByLink('/buscar?category=BOTAS&sort_by=price_customer'));
    await settled(() => state().status);
    expect(extras()).toMatchObject({
      sortOption: { id: 1 },
      selectedFilters: [{ filterName: 'category', key: 'BOTAS' }],
    });
    expect(hits().length).toBeGreaterThan(9);
    await dispatch(searchLandingProducts('/lp/velmora+days', openSearchLink, 'VELMORA DAYS'));
    expect(state()).toMatchObject({ landingProductStatus: 'success', status: 'idle' });
    expect(state().landingPageTitle).toBe('Velmora Days');
    expect(state().landingProduct?.block_banner).toBeDefined();
    expect(extras()).toMatchObject({ sortOption: { id: 0 }, selectedFilters: [], productQty: 0 });
    expect(hits()).toEqual([]);
    expect(openSearchLink).not.toHaveBeenCalled();
  });

  test('that is only a search opens that search', async () => {
    await dispatch(searchLandingProducts('/lp/botas', openSearchLink));
    expect(openSearchLink).toHaveBeenCalledWith('/buscar?category=BOTAS');
    expect(state()).toMatchObject({ landingProduct: null, landingProductStatus: 'idle' });
  });

  test('that is missing differs from one out of reach', async () => {
    const toast = jest.spyOn(toastBoard, 'show').mockClear();
    await dispatch(searchLandingProducts('/lp/no-existe', openSearchLink));
    expect(toast).not.toHaveBeenCalled();
    expect(state()).toMatchObject({ landingProduct: null, landingProductStatus: 'success' });
    await failNext(LANDING, { status: 500 });
    await dispatch(searchLandingProducts('/lp/tenis', openSearchLink));
    expect(toast).toHaveBeenCalledTimes(1);
    expect(state()).toMatchObject({ landingProduct: null, landingProductStatus: 'failed' });
  });

  test('that nobody waits for any more stays away', async () => {
    const toast = jest.spyOn(toastBoard, 'show').mockClear();

    await failNext(LANDING, { delay: 150 });
    const left = dispatch(searchLandingProducts('/lp/botas', openSearchLink));
    closeListing();
    await left;
    await failNext(LANDING, { delay: 150 });
    const overtaken = dispatch(searchLandingProducts('/lp/tenis', openSearchLink));
    await dispatch(fetchProducts({ query: 'bolsa' }));
    await overtaken;
    expect(openSearchLink).not.toHaveBeenCalled();
    expect(state()).toMatchObject({ landingProduct: null, searchTerm: 'bolsa' });
    expect(toast).not.toHaveBeenCalled();
  });
});

test('the sizes to choose from are those in stock, in order', async () => {
  await dispatch(fetchProducts({ filters: only('division', 'CALZADO') }));
  const sizes = selectAvailableSizesInFavoriteOrDarkStores(getState());
  const numbers = sizes.map(({ key }) => Number(key));
  expect(numbers.length).toBeGreaterThan(5);
  expect(numbers).toEqual([...new Set(numbers)].sort((a, b) => a - b));
  expect(selectAvailableSizesInFavoriteOrDarkStores(getState())).toBe(sizes);
});
