import { keepScreen } from './keepScreen';
import { keptListing } from './search/keptListing';
import { leaveListing } from './search/listingOperations';
import { fetchProducts, searchByLink } from './search/searchOperations';
import { selectAllProducts, selectSearchExtras } from './search/searchSelectors';
import { stateStore } from './store';

const { dispatch, getState } = stateStore;
const idsIn = (store: Pick<typeof stateStore, 'getState'>) =>
  selectAllProducts(store.getState()).map(({ _id }) => _id);

beforeEach(() => dispatch(leaveListing()));

const open = () => {
  let isFocused = true;
  const screen = keepScreen(() => isFocused);
  screen.keep(keptListing);
  const drawn = jest.fn();
  screen.store.subscribe(drawn);
  return {
    ...screen,
    drawn,
    cover: () => {
      isFocused = false;
    },
    focus: () => {
      isFocused = true;
    },
    comeBack: () => {
      isFocused = true;
      screen.comeBack();
    },
  };
};

test('a covered screen stands still, and comes back as it was', async () => {
  const screen = open();
  dispatch(searchByLink('/buscar?brand=TIRELLE'));
  await dispatch(fetchProducts());
  const listed = idsIn(stateStore);
  screen.drawn.mockClear();

  screen.cover();
  await dispatch(fetchProducts({ query: 'vestido' }));
  expect(screen.drawn).not.toHaveBeenCalled();
  expect(idsIn(screen.store)).toEqual(listed);
  dispatch(leaveListing());
  screen.comeBack();
  expect(idsIn(stateStore)).toEqual(listed);
  expect(selectSearchExtras(getState()).selectedFilters).toEqual([
    { key: 'TIRELLE', filterName: 'brand' },
  ]);
  expect(screen.drawn).toHaveBeenCalled();
});

test('what arrived for it while it was covered is there', async () => {
  const screen = open();
  await dispatch(fetchProducts());
  const search = dispatch(fetchProducts({ query: 'vestido' }));
  screen.cover();
  await search;
  screen.comeBack();
  expect(idsIn(screen.store)).toEqual(idsIn(stateStore));
  expect(getState().search.productsState.searchTerm).toBe('vestido');
});

test('what was on its way when another took its place is asked for again', async () => {
  const screen = open();
  const search = dispatch(fetchProducts({ query: 'vestido' }));
  screen.cover();
  dispatch(leaveListing());
  await search;
  screen.comeBack();
  while (getState().search.productsState.status === 'loading') {
    await new Promise((done) => setTimeout(done, 5));
  }
  expect(idsIn(stateStore).length).toBeGreaterThan(0);
  expect(getState().search.productsState.searchTerm).toBe('vestido');
});

test.each([
  ['', (screen: ReturnType<typeof open>) => screen.focus()],
  [' before it has the focus', (screen: ReturnType<typeof open>) => screen.reopen()],
])('what it is opened anew for%s takes the place of what it showed', async (_, begin) => {
  const screen = open();
  await dispatch(fetchProducts({ query: 'vestido' }));
  screen.cover();
  dispatch(leaveListing());
  begin(screen);
  const search = screen.store.dispatch(fetchProducts({ query: 'tenis' }));
  screen.comeBack();
  await search;
  expect(getState().search.productsState.searchTerm).toBe('tenis');
});
