import { useSelector } from 'react-redux';
import { Catalogs } from '@/assets/icons/Catalogs';
import { Home } from '@/assets/icons/Home';
import { StoreTabIcon } from '@/assets/icons/StoreTabIcon';
import { HomeNavigator } from '@/navigation/stacks/HomeNavigator';
import { Routes } from '@/routes/routes';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { createTabs } from './createTabs';
import { lazyScreen } from './lazyScreen';
import { SalesTabIcon } from './SalesTabIcon';
import { ScreenLayout } from './ScreenLayout';
import { TabBar } from './TabBar';

const Tabs = createTabs();

const SalesNavigator = lazyScreen(
  async () => (await import('@/navigation/stacks/SalesNavigator')).SalesNavigator,
);
const CatalogsNavigator = lazyScreen(
  async () => (await import('@/navigation/stacks/CatalogsNavigator')).CatalogsNavigator,
);
const StoreNavigator = lazyScreen(
  async () => (await import('@/navigation/stacks/StoreNavigator')).StoreNavigator,
);

export const BottomTabNavigator = () => {
  const isSocia = useSelector(selectUserIsSocia);
  return (
    <Tabs.Navigator
      tabBar={(props) => <TabBar {...props} />}
      screenLayout={(screen) => <ScreenLayout {...screen} />}
      screenOptions={{ headerShown: false }}
      backBehavior="initialRoute"
    >
      <Tabs.Screen
        name={Routes.Home}
        component={HomeNavigator}
        options={{
          title: 'Inicio',
          tabBarIcon: ({ color }) => <Home width={20} height={20} color={color} />,
        }}
      />
      {isSocia && (
        <Tabs.Screen
          name={Routes.Sales}
          component={SalesNavigator}
          options={{ title: 'Vender', tabBarIcon: (props) => <SalesTabIcon {...props} /> }}
        />
      )}
      <Tabs.Screen
        name={Routes.Catalogs}
        component={CatalogsNavigator}
        options={{
          title: 'Catálogos',
          tabBarIcon: ({ color }) => <Catalogs width={20} height={20} color={color} />,
        }}
      />
      <Tabs.Screen
        name={Routes.Store}
        component={StoreNavigator}
        options={{
          title: 'Tiendas',
          tabBarIcon: ({ color }) => <StoreTabIcon width={22} height={22} color={color} />,
        }}
      />
    </Tabs.Navigator>
  );
};
