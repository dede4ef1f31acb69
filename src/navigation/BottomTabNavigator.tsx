import { useSelector } from 'react-redux';
import { HomeScreen } from '@/screens/Home/HomeScreen';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { ComingSoon } from './ComingSoon';
import { createTabs } from './createTabs';
import { TabBar } from './TabBar';

const Tabs = createTabs();

export const BottomTabNavigator = () => {
  const isSocia = useSelector(selectUserIsSocia);
  return (
    <Tabs.Navigator
      tabBar={(props) => <TabBar {...props} />}
      screenOptions={{ headerShown: false }}
      backBehavior="initialRoute"
    >
      <Tabs.Screen name="Home" component={HomeScreen} options={{ title: 'Inicio' }} />
      {isSocia && <Tabs.Screen name="Sales" component={ComingSoon} options={{ title: 'Ventas' }} />}
      <Tabs.Screen name="Catalogs" component={ComingSoon} options={{ title: 'Catálogos' }} />
      <Tabs.Screen name="Store" component={ComingSoon} options={{ title: 'Tiendas' }} />
    </Tabs.Navigator>
  );
};
