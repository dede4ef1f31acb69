import type { Listing } from '@/routes/routeParams';
import { stateStore } from '@/state/store';
import { until } from '@/utils/untilForTests';
import { beginListing, showListing } from './beginListing';
import { sortListing } from './listingOperations';
import { selectAllProducts, selectSearchExtras, selectSearchState } from './searchSelectors';

const { dispatch, getState } = stateStore;
const state = () => selectSearchState(getState());
const extras = () => selectSearchExtras(getState());
const listed = () =>
  until(() => state().status !== 'loading' && state().landingProductStatus !== 'loading');
const women = { filterName: 'department', key: 'DAMA' };
const cheapest = { label: 'Precio', id: 1, sortBy: 'price_customer', sortOrder: 'asc' } as const;

test.each<[string, Listing | undefined, object]>([
  ['all that the shop has', undefined, { productQty: 735 }],
  ['a text', { query: 'tenis' }, { selectedFilters: [], landingPath: '' }],
  ['a text’s women', { query: 'tenis', filters: [women] }, { selectedFilters: [women] }],
  ['a link', { link: '/buscar?department=dama' }, { selectedFilters: [women] }],
  [
    'a link, as she has narrowed and ordered it since',
    { link: '/buscar?division=ROPA', choice: { filters: [women], sortOption: cheapest } },
    { selectedFilters: [women], sortOption: cheapest },
  ],
  [
    'a page that is only a search, narrowed since',
    { firstParam: 'botas', choice: { filters: [women], sortOption: cheapest } },
    { selectedFilters: [women], sortOption: cheapest },
  ],
  ['a brand', { link: '/buscar?q=TIRELLE' }, { landingPath: '' }],
])('%s is listed, and nothing of the listing before', async (_, listing, expected) => {
  dispatch(beginListing({ firstParam: 'velmora+days', menuEntry: 'Velmora Days' }));
  await listed();
  dispatch(beginListing({ link: '/buscar?category=BOTAS' }));
  await listed();
  dispatch(sortListing(cheapest));
  dispatch(beginListing(listing));
  expect(state()).toMatchObject({ landingProduct: null, showVelmoraDaysBanner: false });
  await listed();
  expect(extras()).toMatchObject({ sortOption: { id: 0 }, ...expected });
  expect(selectAllProducts(getState()).length).toBeGreaterThan(9);
});

const plain = { showOutletMenu: false, showVelmoraDaysBanner: false, landingPageTitle: '' };

test.each<[Listing, object]>([
  [{ firstParam: 'especiales_liquidaciones' }, { ...plain, showOutletMenu: true }],
  [{ firstParam: 'velmora+days' }, { ...plain, showVelmoraDaysBanner: true }],
  [{ firstParam: 'marcas', secondParam: 'tirelle' }, plain],
  [
    { firstParam: 'velmora+days', menuEntry: 'Velmora Days' },
    { ...plain, showVelmoraDaysBanner: true, landingPageTitle: 'Velmora Days' },
  ],
  [
    { link: '/buscar?negados=true&catalogs=Verano', menuEntry: 'Verano' },
    { ...plain, showNegadosInfo: true },
  ],
])('%j brings what belongs to its page', async (listing, expected) => {
  dispatch(beginListing(listing));
  await listed();
  expect(state()).toMatchObject(expected);
  expect(state().landingProduct !== null).toBe('firstParam' in listing);
});

test('a listing that was begun before its page opened isn’t begun again', async () => {
  dispatch(beginListing({ query: 'tenis' }));
  const { listing } = getState().search;
  dispatch(showListing({ query: 'tenis', pageId: 'a' }));
  expect(getState().search.listing).toBe(listing);
  dispatch(showListing({ query: 'vestido' }));
  await listed();
  expect(state().searchTerm).toBe('vestido');
});
