import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { HomeNavigator } from '@/navigation/stacks/HomeNavigator';
import { askToLeave, isHeld } from '@/utils/useHeldPage';
import { createTabs } from './createTabs';
import { lazyScreen } from './lazyScreen';
import { ScreenLayout } from './ScreenLayout';
import { type ShopTab, useShopTabs } from './shopTabs';
import { TabBar } from './TabBar';

const Tabs = createTabs();

const stacks = {
  Home: HomeNavigator,
  Sales: lazyScreen(
    async () => (await import('@/navigation/stacks/SalesNavigator')).SalesNavigator,
  ),
  Catalogs: lazyScreen(
    async () => (await import('@/navigation/stacks/CatalogsNavigator')).CatalogsNavigator,
    true,
  ),
  Store: lazyScreen(
    async () => (await import('@/navigation/stacks/StoreNavigator')).StoreNavigator,
  ),
};

export const BottomTabNavigator = () => {
  const tabs = useShopTabs();
  const hasSales = tabs.some(({ name }) => name === 'Sales');
  useEffect(() => {
    if (hasSales) stacks.Sales.bring();
  }, [hasSales]);

  return (
    <Tabs.Navigator
      tabBar={(props) => <ConnectedTabBar {...props} />}
      screenLayout={(screen) => <ScreenLayout {...screen} />}
      screenOptions={{ headerShown: false }}
      backBehavior="initialRoute"
    >
      {tabs.map(({ name, title }) => (
        <Tabs.Screen key={name} name={name} component={stacks[name]} options={{ title }} />
      ))}
    </Tabs.Navigator>
  );
};

const ConnectedTabBar = ({ state, navigation }: BottomTabBarProps) => {
  const open = state.routes[state.index];

  const press = (name: ShopTab['name']) => {
    const { defaultPrevented } = navigation.emit({
      type: 'tabPress',
      target: state.routes.find((route) => route.name === name)?.key,
      canPreventDefault: true,
      // On phones the stack would go back by itself as well, to the screen that a link began with.
      data: { behavior: { scrollToTop: false, popToTop: false } },
    });
    if (defaultPrevented) return;
    // The open tab goes back to its first screen, which bears its name; a link may have begun deeper.
    const isOpen = name === open?.name;
    const go = () => navigation.navigate(name, isOpen ? { screen: name, pop: true } : undefined);
    // Another tab keeps what she is filling in on this one.
    if (isOpen && isHeld(open.state?.key)) askToLeave(go);
    else go();
  };

  return <TabBar openTab={open?.name} onPress={press} />;
};
