import { leaveListing } from '@/state/search/listingOperations';
import { fetchProducts, searchByLink } from '@/state/search/searchOperations';
import { selectAllProducts, selectSearchExtras } from '@/state/search/searchSelectors';
import { stateStore } from '@/state/store';
import { keepListing } from './keepListing';

const { dispatch, getState } = stateStore;
const idsIn = (store: Pick<typeof stateStore, 'getState'>) =>
  selectAllProducts(store.getState()).map(({ _id }) => _id);

test('a covered listing stands still, and comes back as it was', async () => {
  const kept = keepListing(stateStore);
  dispatch(searchByLink('/buscar?brand=TIRELLE'));
  await dispatch(fetchProducts({ from: 0 }));
  const listed = idsIn(stateStore);
  const drawn = jest.fn();
  kept.store.subscribe(drawn);

  kept.cover();
  await dispatch(fetchProducts({ query: 'vestido', from: 0 }));
  expect([kept.isReplaced(), drawn.mock.calls.length]).toEqual([true, 0]);
  expect(idsIn(kept.store)).toEqual(listed);
  dispatch(leaveListing());
  kept.uncover();
  expect(idsIn(stateStore)).toEqual(listed);
  expect(selectSearchExtras(getState()).selectedFilters).toEqual([
    { key: 'TIRELLE', filterName: 'brand' },
  ]);
  expect(drawn).toHaveBeenCalled();
});

test('what arrived for a listing while it was covered is there', async () => {
  const kept = keepListing(stateStore);
  await dispatch(fetchProducts({ from: 0 }));
  const search = dispatch(fetchProducts({ query: 'vestido', from: 0 }));
  kept.cover();
  await search;
  expect(kept.isReplaced()).toBe(false);
  kept.uncover();
  expect(idsIn(kept.store)).toEqual(idsIn(stateStore));
});
