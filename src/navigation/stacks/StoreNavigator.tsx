import { ComingSoon } from '@/navigation/ComingSoon';
import {
  productLocationsHeader,
  rejectedInStoreHeader,
  shoppingListHeader,
  storesInfoHeader,
} from '@/navigation/headers/titleHeaders';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import type { StoreRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const StoreRouter: TabRouter<StoreRoutes> = [
  { name: Routes.Store, component: ComingSoon, options: withoutHeader },
  { name: Routes.ProductLocations, component: ComingSoon, options: productLocationsHeader },
  { name: Routes.StoresInfo, component: ComingSoon, options: storesInfoHeader },
  { name: Routes.RejectedInStore, component: ComingSoon, options: rejectedInStoreHeader },
  { name: Routes.ShoppingList, component: ComingSoon, options: shoppingListHeader },
  { name: Routes.ShoppingListDetail, component: ComingSoon, options: shoppingListHeader },
];

export const StoreNavigator = stackNavigator(StoreRouter, Routes.Store);
