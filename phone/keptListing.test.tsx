import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { oneOfEach } from '@/navigation/oneOfEach';
import { stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { navigationRef } from '@/routes/navigationRef';
import { openBag, openFlow, openInFlow, openInShop, openScanner } from '@/routes/places';

const Tabs = createBottomTabNavigator();
const Root = createNativeStackNavigator();

const stackOf = (...names: string[]) =>
  stackNavigator(
    names.map((name) => ({ name, component: () => null, options: withoutHeader })),
    names[0] ?? '',
  );
const Home = stackOf('Home', 'Product', 'Products', 'Search');
const Store = stackOf('Store');
const Bag = stackOf('CartList', 'Product', 'Products');
const Scanner = stackOf('BarcodeScaner', 'Product', 'Products');

const Shop = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Home" component={Home} />
    <Tabs.Screen name="Store" component={Store} />
  </Tabs.Navigator>
);

const openSearch = () => openInShop('Home', 'Search');

test.each([
  ['her bag', 'CheckoutFlow', openBag, ['Store']],
  ['a search', 'CheckoutFlow', openSearch, ['Store']],
  ['the next label', 'BarcodeScaner', openScanner, ['Store']],
  ['her bag over the scanner', 'BarcodeScaner', openBag, ['Product', 'BarcodeScaner', 'Store']],
] as const)(
  'from a listing over her bag or the scanner she goes to %s, and back to it',
  (_name, flow, leave, rest) => {
    render(
      <NavigationContainer ref={navigationRef}>
        <Root.Navigator UNSTABLE_router={oneOfEach}>
          <Root.Screen name="BottomTabNavigator" component={Shop} />
          <Root.Screen name="CheckoutFlow" component={Bag} />
          <Root.Screen name="BarcodeScaner" component={Scanner} />
        </Root.Navigator>
      </NavigationContainer>,
    );
    const choice = { filters: [], sortOption: { id: 2 } };
    act(() => navigationRef.current?.navigate('BottomTabNavigator', { screen: 'Store' }));
    act(() => openFlow(flow));
    act(() => void openInFlow('Product', { urlKey: 'tenis' }));
    act(() => void openInFlow('Products', { query: 'marca', pageId: 'begun', choice }));
    act(() => void openInFlow('Product', { urlKey: 'bota' }));
    act(leave);

    const goBack = () => {
      act(() => navigationRef.current?.goBack());
      return navigationRef.current?.getCurrentRoute();
    };
    expect(goBack()?.params).toMatchObject({ urlKey: 'bota' });
    expect(goBack()?.params).toMatchObject({ query: 'marca', choice });
    expect(rest.map(() => goBack()?.name)).toEqual(rest);
  },
);
