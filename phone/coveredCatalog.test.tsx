import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { CatalogsNavigator } from '@/navigation/stacks/CatalogsNavigator';
import { creatingCustomCatalog, customCatalogFinished } from '@/state/catalogs/catalogsSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

const pages = createNavigationContainerRef();

test('a finished catalog closes when she leaves it, and waits for her when she leaves an export above it', async () => {
  await signInForTests();
  const { dispatch } = stateStore;
  dispatch(creatingCustomCatalog({ id: 'a', result: { catalogId: 1, catalogName: 'Moda' } }));
  dispatch(
    customCatalogFinished({ id: 'a', links: { pdf: 'https://a.example', shoppingBag: '' } }),
  );
  render(
    <Provider store={stateStore}>
      <NavigationContainer ref={pages}>
        <CatalogsNavigator />
      </NavigationContainer>
    </Provider>,
  );
  const ready = 'Catálogo listo para compartir';
  await screen.findByText(ready, {}, { timeout: 10_000 });
  const search = { query: 'blusa', sort_order: 'asc', from: 0 };
  const exported = StackActions.push('SearchResultsCatalog', { search, filters: [] });
  act(() => pages.dispatch(exported));
  await screen.findByText('Paso 1 de 4', {}, { timeout: 10_000 });
  act(() => pages.dispatch(StackActions.popToTop()));
  await screen.findByText(ready);
  act(() => pages.dispatch(StackActions.popToTop()));
  expect(screen.queryByText(ready)).toBeNull();
});
