import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  CommonActions,
  NavigationContainer,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { followAppLink } from '@/navigation/deepLinks';
import { stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { showAlert } from '@/platform/dialog';
import { askRootStack, navigationRef } from '@/routes/navigationRef';
import { openInShop } from '@/routes/places';
import { handleHomeLink } from '@/screens/Home/homeLinks';
import { stateStore } from '@/state/store';
import { useHeldPage } from '@/utils/useHeldPage';

jest.mock('@/platform/dialog', () => ({ showAlert: jest.fn() }));

const Form = () => {
  useHeldPage(true);
  return null;
};
const Root = createNativeStackNavigator();
const Login = stackNavigator(
  ['Onboarding', 'Reaffiliate'].map((name) => ({
    name,
    component: Form,
    options: withoutHeader,
  })),
  'Onboarding',
);

const Tabs = createBottomTabNavigator();
const tab = (first: string, page: string, form: string) =>
  stackNavigator(
    [first, page, form].map((name) => ({
      name,
      component: name === form ? Form : () => null,
      options: withoutHeader,
    })),
    first,
  );
const Sales = tab('Sales', 'MyClients', 'MyMargins');
const Catalogs = tab('Catalogs', 'CatalogDetail', 'ShareCatalog');
const Shop = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Sales" component={Sales} />
    <Tabs.Screen name="Catalogs" component={Catalogs} />
  </Tabs.Navigator>
);

const open = (...flows: PartialState<NavigationState>['routes']) => {
  jest.mocked(showAlert).mockClear();
  const routes = [{ name: 'BottomTabNavigator' }, ...flows];
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes }}>
      <Root.Navigator>
        <Root.Screen name="BottomTabNavigator" component={Shop} />
        <Root.Screen name="Login" component={Login} />
        <Root.Screen name="MercadoPagoFlow" component={() => null} />
      </Root.Navigator>
    </NavigationContainer>,
  );
};

const renewal = { name: 'Onboarding', params: { isRenew: true } };

test.each([
  { at: { name: 'Reaffiliate' }, link: 'login/reaffiliate/1', isAsked: false },
  { at: renewal, link: 'login/reaffiliate/1', isAsked: false },
  { at: { name: 'Onboarding' }, link: 'login/onboarding/AB12', isAsked: false },
  { at: { name: 'Onboarding' }, link: 'login/reaffiliate/1', isAsked: true },
  { at: renewal, link: 'cart', isAsked: true },
])('a message takes nobody from what it is about: $link', ({ at, link, isAsked }) => {
  open({ name: 'Login', state: { routes: [at] } });
  act(() => void followAppLink(link));
  expect(showAlert).toHaveBeenCalledTimes(isAsked ? 1 : 0);
  expect(navigationRef.current?.getCurrentRoute()?.name).toBe(at.name);
  if (link.endsWith('AB12')) {
    expect(navigationRef.current?.getCurrentRoute()?.params).toEqual({ referral_code: 'AB12' });
  }
});

test('on a provider’s page she reads what becomes of her payment', () => {
  open({ name: 'Login', state: { routes: [renewal] } }, { name: 'MercadoPagoFlow' });
  act(() => void followAppLink('cart'));
  const message = expect.stringMatching(/^Si ya pagaste/);
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ message }));
});

const openPage = () => navigationRef.current?.getCurrentRoute()?.name;

test('a message about her sales opens their first page, and asks before a form goes', () => {
  open();
  act(() => openInShop('Sales', 'MyClients'));
  act(() => void followAppLink('sales'));
  expect(openPage()).toBe('Sales');
  act(() => openInShop('Sales', 'MyMargins'));
  expect(showAlert).not.toHaveBeenCalled();
  act(() => void followAppLink('sales'));
  expect(openPage()).toBe('MyMargins');
  act(() => jest.mocked(showAlert).mock.lastCall?.[0].buttons?.at(-1)?.onPress?.());
  expect(openPage()).toBe('Sales');
});

test('a banner for a catalog asks before a half-made one goes', () => {
  open();
  const goTo = (screen: string, params?: object) =>
    act(() => askRootStack(CommonActions.navigate('BottomTabNavigator', { screen, params })));
  goTo('Catalogs', { screen: 'ShareCatalog' });
  goTo('Sales');
  const home = { navigation: {}, openAppGuide: () => {} } as Parameters<typeof handleHomeLink>[1];
  act(() => void stateStore.dispatch(handleHomeLink('/catalogos/verano/', home)));
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(openPage()).toBe('Sales');
});
