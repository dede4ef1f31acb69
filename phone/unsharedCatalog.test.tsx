import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { CatalogsNavigator } from '@/navigation/stacks/CatalogsNavigator';
import { creatingCustomCatalog, customCatalogFinished } from '@/state/catalogs/catalogsSlice';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

const Shop = createNativeStackNavigator();
const pages = createNavigationContainerRef();
const go = (action: Parameters<typeof pages.dispatch>[0]) => act(() => pages.dispatch(action));
const see = (text: string) => screen.findByText(text);

test('a finished catalog is there until she leaves it, also when an export or a link closes its page', async () => {
  await signInForTests();
  const { dispatch } = stateStore;
  const links = { pdf: 'https://a.example', shoppingBag: '' };
  dispatch(creatingCustomCatalog({ id: 'a', result: { catalogId: 1, catalogName: 'Moda' } }));
  dispatch(customCatalogFinished({ id: 'a', links }));
  render(
    <Provider store={stateStore}>
      <NavigationContainer ref={pages}>
        <Shop.Navigator>
          <Shop.Screen name="Tab" component={CatalogsNavigator} />
        </Shop.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const ready = 'Catálogo listo para compartir';
  await see(ready);
  const search = { query: 'blusa', sort_order: 'asc', from: 0 };
  go(StackActions.push('SearchResultsCatalog', { search, filters: [] }));
  await see('Paso 1 de 4');
  go(StackActions.popToTop());
  await see(ready);

  go(CommonActions.navigate('Tab', { screen: 'Catalogs', pop: true }));
  await see(ready);

  go(StackActions.popToTop());
  expect(screen.queryByText(ready)).toBeNull();
});
