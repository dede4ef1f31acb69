import {
  catalogsSuccess,
  creatingCustomCatalog,
  customCatalogFinished,
} from './catalogs/catalogsSlice';
import { setUpdateEmailError } from './personalData/personalDataSlice';
import { updateSearchTerm } from './search/searchSlice';
import { resetUserAppState } from './session/resetUserAppState';
import { stateStore } from './store';
import { setSelectedStore } from './user/userSlice';

const { dispatch, getState } = stateStore;

test('who leaves takes her own state along, and nothing of the shop’s', () => {
  const first = getState();
  dispatch(updateSearchTerm('botas'));
  dispatch(catalogsSuccess([]));
  const { search, catalogs } = getState();
  // A catalog with her prices, and one that is still being built.
  dispatch(creatingCustomCatalog({ id: 'a', result: {} }));
  dispatch(customCatalogFinished({ id: 'a', links: { pdf: 'hers.pdf', shoppingBag: '' } }));
  dispatch(creatingCustomCatalog({ id: 'b', result: {} }));
  dispatch(setUpdateEmailError('otp-error'));
  dispatch(setSelectedStore(5));
  resetUserAppState();
  expect(getState()).toEqual({ ...first, search, catalogs });
});
