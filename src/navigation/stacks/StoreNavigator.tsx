import {
  productLocationsHeader,
  rejectedInStoreHeader,
  shoppingListHeader,
  storesInfoHeader,
} from '@/navigation/headers/titleHeaders';
import { lazyScreen } from '@/navigation/lazyScreen';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import type { StoreRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const StoreScreen = lazyScreen<TabScreenProps<StoreRoutes, 'Store'>>(
  async () => (await import('@/screens/Stores/Store/StoreScreen')).StoreScreen,
);
const ProductLocationsScreen = lazyScreen(
  async () =>
    (await import('@/screens/Stores/ProductLocations/ProductLocationsScreen'))
      .ProductLocationsScreen,
);
const StoresInfoScreen = lazyScreen(
  async () => (await import('@/screens/Stores/StoresInfo/StoresInfoScreen')).StoresInfoScreen,
);

const ShoppingListScreen = lazyScreen<TabScreenProps<StoreRoutes, 'ShoppingList'>>(
  async () => (await import('@/screens/Stores/ShoppingList/ShoppingListScreen')).ShoppingListScreen,
);
const ShoppingListDetailScreen = lazyScreen<TabScreenProps<StoreRoutes, 'ShoppingListDetail'>>(
  async () =>
    (await import('@/screens/Stores/ShoppingListDetail/ShoppingListDetailScreen'))
      .ShoppingListDetailScreen,
);
const RejectedInStoreScreen = lazyScreen<TabScreenProps<StoreRoutes, 'RejectedInStore'>>(
  async () =>
    (await import('@/screens/Stores/RejectedInStore/RejectedInStoreScreen')).RejectedInStoreScreen,
);

const StoreRouter: TabRouter<StoreRoutes> = [
  { name: Routes.Store, component: StoreScreen, options: withoutHeader },
  {
    name: Routes.ProductLocations,
    component: ProductLocationsScreen,
    options: productLocationsHeader,
  },
  { name: Routes.StoresInfo, component: StoresInfoScreen, options: storesInfoHeader },
  {
    name: Routes.RejectedInStore,
    component: RejectedInStoreScreen,
    options: rejectedInStoreHeader,
  },
  { name: Routes.ShoppingList, component: ShoppingListScreen, options: shoppingListHeader },
  {
    name: Routes.ShoppingListDetail,
    component: ShoppingListDetailScreen,
    options: shoppingListHeader,
  },
];

export const StoreNavigator = stackNavigator(StoreRouter, Routes.Store);
