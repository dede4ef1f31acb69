import { ComingSoon } from '@/navigation/ComingSoon';
import { CatalogsHeaderOptions } from '@/navigation/headers/bagHeaders';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const CatalogsRouter: TabRouter<CatalogsRoutes> = [
  { name: Routes.Catalogs, component: ComingSoon, options: CatalogsHeaderOptions },
  { name: Routes.CatalogDetail, component: ComingSoon, options: withoutHeader },
  { name: Routes.ShareCatalog, component: ComingSoon, options: withoutHeader },
  { name: Routes.ShareCatalogFinal, component: ComingSoon, options: withoutHeader },
  { name: Routes.SearchResultsCatalog, component: ComingSoon, options: withoutHeader },
];

export const CatalogsNavigator = stackNavigator(CatalogsRouter, Routes.Catalogs);
