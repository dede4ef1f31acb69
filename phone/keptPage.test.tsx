import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { oneOfEach } from '@/navigation/oneOfEach';
import { stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { navigationRef } from '@/routes/navigationRef';
import { openFlow, openInFlow, openInShop } from '@/routes/places';

const Tabs = createBottomTabNavigator();
const Root = createNativeStackNavigator();

const stackOf = (...names: string[]) =>
  stackNavigator(
    names.map((name) => ({ name, component: () => null, options: withoutHeader })),
    names[0] ?? '',
  );
const Home = stackOf('Home', 'Product', 'Products');
const Catalogs = stackOf('Catalogs', 'ShareCatalog');
const Bag = stackOf('CartList', 'Product');

const Shop = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Home" component={Home} />
    <Tabs.Screen name="Catalogs" component={Catalogs} />
  </Tabs.Navigator>
);

const openBrand = () => openInShop('Home', 'Products', { query: 'marca' });
const openCatalog = () => openInShop('Catalogs', 'ShareCatalog', {} as never);

test.each([
  ['Home', openBrand, ['Home']],
  ['Catalogs', openBrand, ['Catalogs']],
  ['Home', openCatalog, ['Home']],
  ['the same product', openBrand, ['Product', 'Home']],
] as const)(
  'from a product over her bag, above %s, she goes on and comes back to it',
  (below, goOn, rest) => {
    render(
      <NavigationContainer ref={navigationRef}>
        <Root.Navigator UNSTABLE_router={oneOfEach}>
          <Root.Screen name="BottomTabNavigator" component={Shop} />
          <Root.Screen name="CheckoutFlow" component={Bag} />
        </Root.Navigator>
      </NavigationContainer>,
    );
    const product = { urlKey: 'tenis' };
    if (below === 'the same product') act(() => openInShop('Home', 'Product', product));
    else act(() => navigationRef.current?.navigate('BottomTabNavigator', { screen: below }));
    act(() => openFlow('CheckoutFlow'));
    act(() => void openInFlow('Product', product));
    const pageId = navigationRef.current?.getCurrentRoute()?.key;
    act(goOn);
    expect(navigationRef.current?.getRootState()?.routes).toHaveLength(1);

    const goBack = () => {
      act(() => navigationRef.current?.goBack());
      return navigationRef.current?.getCurrentRoute();
    };
    // The page itself, with the size that she has chosen there.
    expect(goBack()?.params).toMatchObject({ ...product, pageId });
    expect(rest.map(() => goBack()?.name)).toEqual(rest);
  },
);
