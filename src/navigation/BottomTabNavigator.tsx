import { HomeScreen } from '@/screens/Home/HomeScreen';
import { createTabs } from './createTabs';
import { TabBar } from './TabBar';

const Tabs = createTabs();

const ComingSoon = () => null;

export const BottomTabNavigator = () => (
  <Tabs.Navigator
    tabBar={(props) => <TabBar {...props} />}
    screenOptions={{ headerShown: false }}
    backBehavior="initialRoute"
  >
    <Tabs.Screen name="Home" component={HomeScreen} options={{ title: 'Inicio' }} />
    <Tabs.Screen name="Catalogs" component={ComingSoon} options={{ title: 'Catálogos' }} />
    <Tabs.Screen name="Store" component={ComingSoon} options={{ title: 'Tiendas' }} />
  </Tabs.Navigator>
);
