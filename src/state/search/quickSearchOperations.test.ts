import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { toastBoard } from '@/utils/toastBoard';
import { leaveListing, sortListing } from './listingOperations';
import {
  fetchSearchProducts,
  leaveQuickSearch,
  listAllResults,
  listBanner,
  listSuggestion,
  searchAsTyped,
} from './quickSearchOperations';
import { searchByLink, searchLandingProducts } from './searchOperations';
import { selectAllProducts, selectSearchExtras, selectSearchState } from './searchSelectors';
import { productsSearchClear } from './searchSlice';

const { dispatch, getState } = stateStore;
const SEARCH = '/v1/search/products';
const state = () => selectSearchState(getState());
const extras = () => selectSearchExtras(getState());
const settled = async (isLoading: () => boolean) => {
  while (isLoading()) await new Promise((done) => setTimeout(done, 5));
};
const listed = () => settled(() => state().status === 'loading');
const typed = (query: string) => ({ query, from: 0, type: 'autocomplete' }) as const;

beforeEach(() => {
  dispatch(leaveListing());
  dispatch(productsSearchClear());
});

test('a text finds three products and the ways to more, unless it is taken back', async () => {
  await dispatch(fetchSearchProducts(typed('tenis')));
  const { results, total, suggestions } = state().productsSearch;
  expect([results.length, Number(total) > 18]).toEqual([3, true]);
  expect(suggestions.map(({ filterName }) => filterName)).toEqual([
    'brand',
    'department',
    'department',
  ]);
  const late = dispatch(fetchSearchProducts(typed('tenis')));
  dispatch(searchAsTyped('te'));
  await late;
  expect(state().productsSearch).toEqual({ results: [], total: '', suggestions: [] });
});

test.each([{ delay: 200 }, { delay: 200, status: 500 }])(
  'a search that is still under way (%j) leaves the listing alone that she goes to',
  async (fault) => {
    const toast = jest.spyOn(toastBoard, 'show').mockClear();
    await failNext(SEARCH, fault);
    const late = dispatch(fetchSearchProducts(typed('vestido')));
    await new Promise((done) => setTimeout(done, 50));
    leaveQuickSearch();
    dispatch(listAllResults('tenis', () => {}));
    await listed();
    const listing = [selectAllProducts(getState()), extras(), state().searchTerm];
    await late;
    expect([selectAllProducts(getState()), extras(), state().searchTerm]).toEqual(listing);
    expect(selectAllProducts(getState()).length).toBeGreaterThan(9);
    expect(toast).not.toHaveBeenCalled();

    // Back at the box, she finds what she had typed last.
    dispatch(searchAsTyped('vestido'));
    await settled(() => state().productsSearchStatus === 'loading');
    expect(state().productsSearch.results).toHaveLength(3);
  },
);

test('nothing of the listing before stays in the one that the search opens', async () => {
  const women = { filterName: 'department', key: 'DAMA' };
  const sortBy = { label: 'Precio', id: 1, sortBy: 'price_customer', sortOrder: 'asc' } as const;
  for (const open of [
    () => listAllResults('tenis', () => {}),
    () => listSuggestion('tenis', women),
  ]) {
    await dispatch(searchLandingProducts('/lp/velmora+days', () => {}));
    dispatch(searchByLink('/buscar?category=BOTAS'));
    await listed();
    dispatch(sortListing(sortBy));
    dispatch(open());
    expect(state().landingProduct).toBeNull();
    await listed();
    expect(extras()).toMatchObject({ sortOption: { id: 0 }, landingPath: '' });
  }
  expect(extras().selectedFilters).toEqual([women]);
  const found = selectAllProducts(getState()).map(({ _source }) => _source);
  expect(new Set(found.map(({ department }) => department))).toEqual(new Set(['DAMA']));
});

test.each([
  ['https://shop.example/lp/especiales_liquidaciones', '/lp/especiales_liquidaciones', true],
  ['https://shop.example/lp/tenis', '/lp/tenis', false],
  ['/buscar?category=BOTAS', '', false],
])('the banner’s link %s opens its listing', async (link, landingPath, showOutletMenu) => {
  dispatch(listBanner(link));
  await settled(() => state().landingProductStatus === 'loading' || state().status === 'loading');
  expect(extras().landingPath).toBe(landingPath);
  expect(state().showOutletMenu).toBe(showOutletMenu);
  expect(Boolean(state().landingProduct)).toBe(landingPath !== '');
  expect(selectAllProducts(getState()).length > 0).toBe(landingPath === '');
});
