import {
  productLocationsHeader,
  rejectedInStoreHeader,
  shoppingListHeader,
  storesInfoHeader,
} from '@/navigation/headers/titleHeaders';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import { UpcomingScreen } from '@/navigation/UpcomingScreen';
import type { StoreRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const StoreRouter: TabRouter<StoreRoutes> = [
  { name: Routes.Store, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.ProductLocations, component: UpcomingScreen, options: productLocationsHeader },
  { name: Routes.StoresInfo, component: UpcomingScreen, options: storesInfoHeader },
  { name: Routes.RejectedInStore, component: UpcomingScreen, options: rejectedInStoreHeader },
  { name: Routes.ShoppingList, component: UpcomingScreen, options: shoppingListHeader },
  { name: Routes.ShoppingListDetail, component: UpcomingScreen, options: shoppingListHeader },
];

export const StoreNavigator = stackNavigator(StoreRouter, Routes.Store);
