import { CatalogsHeaderOptions } from '@/navigation/headers/bagHeaders';
import { lazyScreen } from '@/navigation/lazyScreen';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import { UpcomingScreen } from '@/navigation/UpcomingScreen';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const CatalogsScreen = lazyScreen(
  async () => (await import('@/screens/Catalogs/CatalogsScreen')).CatalogsScreen,
);
const CatalogDetailScreen = lazyScreen(
  async () => (await import('@/screens/CatalogDetail/CatalogDetailScreen')).CatalogDetailScreen,
);

export const CatalogsRouter: TabRouter<CatalogsRoutes> = [
  { name: Routes.Catalogs, component: CatalogsScreen, options: CatalogsHeaderOptions },
  { name: Routes.CatalogDetail, component: CatalogDetailScreen, options: withoutHeader },
  { name: Routes.ShareCatalog, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.ShareCatalogFinal, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.SearchResultsCatalog, component: UpcomingScreen, options: withoutHeader },
];

export const CatalogsNavigator = stackNavigator(CatalogsRouter, Routes.Catalogs);
