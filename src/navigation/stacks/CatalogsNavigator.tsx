import { CatalogsHeaderOptions } from '@/navigation/headers/bagHeaders';
import { lazyScreen } from '@/navigation/lazyScreen';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import type { CatalogsRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const CatalogsScreen = lazyScreen(
  async () => (await import('@/screens/Catalogs/CatalogsScreen')).CatalogsScreen,
  true,
);
const CatalogDetailScreen = lazyScreen(
  async () =>
    (await import('@/screens/Catalogs/CatalogDetail/CatalogDetailScreen')).CatalogDetailScreen,
);

const ShareCatalogScreen = lazyScreen<TabScreenProps<CatalogsRoutes, 'ShareCatalog'>>(
  async () =>
    (await import('@/screens/Catalogs/ShareCatalog/ShareCatalogScreen')).ShareCatalogScreen,
);
const ShareCatalogFinalScreen = lazyScreen<TabScreenProps<CatalogsRoutes, 'ShareCatalogFinal'>>(
  async () =>
    (await import('@/screens/Catalogs/ShareCatalogFinal/ShareCatalogFinalScreen'))
      .ShareCatalogFinalScreen,
);
const SearchResultsCatalogScreen = lazyScreen<
  TabScreenProps<CatalogsRoutes, 'SearchResultsCatalog'>
>(
  async () =>
    (await import('@/screens/Catalogs/SearchResultsCatalog/SearchResultsCatalogScreen'))
      .SearchResultsCatalogScreen,
);

const CatalogsRouter: TabRouter<CatalogsRoutes> = [
  { name: Routes.Catalogs, component: CatalogsScreen, options: CatalogsHeaderOptions },
  { name: Routes.CatalogDetail, component: CatalogDetailScreen, options: withoutHeader },
  { name: Routes.ShareCatalog, component: ShareCatalogScreen, options: withoutHeader },
  { name: Routes.ShareCatalogFinal, component: ShareCatalogFinalScreen, options: withoutHeader },
  {
    name: Routes.SearchResultsCatalog,
    component: SearchResultsCatalogScreen,
    options: withoutHeader,
  },
];

export const CatalogsNavigator = stackNavigator(CatalogsRouter, Routes.Catalogs);
