import { CatalogsHeaderOptions } from '@/navigation/headers/bagHeaders';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import { UpcomingScreen } from '@/navigation/UpcomingScreen';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const CatalogsRouter: TabRouter<CatalogsRoutes> = [
  { name: Routes.Catalogs, component: UpcomingScreen, options: CatalogsHeaderOptions },
  { name: Routes.CatalogDetail, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.ShareCatalog, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.ShareCatalogFinal, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.SearchResultsCatalog, component: UpcomingScreen, options: withoutHeader },
];

export const CatalogsNavigator = stackNavigator(CatalogsRouter, Routes.Catalogs);
