import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { toastBoard } from '@/utils/toastBoard';
import { until } from '@/utils/untilForTests';
import {
  fetchSearchProducts,
  leaveQuickSearch,
  rereadQuickSearch,
  searchAsTyped,
} from './quickSearchOperations';
import { selectSearchState } from './searchSelectors';
import { productsSearchClear, productsSearchSuccess } from './searchSlice';

const { dispatch, getState } = stateStore;
const SEARCH = '/v1/search/products';
const state = () => selectSearchState(getState());
const typed = (query: string) => ({ query, from: 0, type: 'autocomplete' }) as const;

beforeEach(() => dispatch(productsSearchClear()));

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
  'what is still under way (%j) when she leaves the box is dropped, and looked for when she is back',
  async (fault) => {
    const toast = jest.spyOn(toastBoard, 'show').mockClear();
    await failNext(SEARCH, fault);
    const late = dispatch(fetchSearchProducts(typed('vestido')));
    await new Promise((done) => setTimeout(done, 50));
    dispatch(leaveQuickSearch());
    await late;
    expect([state().productsSearch.total, toast.mock.calls]).toEqual(['', []]);

    dispatch(searchAsTyped('vestido'));
    await until(() => state().productsSearchStatus !== 'loading');
    expect(state().productsSearch.results).toHaveLength(3);
  },
);

test('read again, what it has found stays until the prices of the day are there', async () => {
  await dispatch(fetchSearchProducts(typed('tenis')));
  const { productsSearch: today } = state();
  const yesterday = { ...today, results: today.results.slice(1) };
  dispatch(productsSearchSuccess(yesterday));
  await failNext(SEARCH, { status: 500 });
  expect(await dispatch(rereadQuickSearch())).toBe(false);
  expect(state()).toMatchObject({ productsSearch: yesterday, productsSearchStatus: 'success' });
  expect(await dispatch(rereadQuickSearch())).toBe(true);
  expect(state().productsSearch).toEqual(today);

  const late = dispatch(rereadQuickSearch());
  const next = dispatch(fetchSearchProducts(typed('vestido')));
  expect(await late).toBe(false);
  await next;
  expect(state().productsSearch).not.toEqual(today);
});
