import { ComingSoon } from '@/navigation/ComingSoon';
import {
  backHeader,
  backHeaderMenu,
  backHeaderProduct,
  finavelHeader,
} from '@/navigation/headers/backHeaders';
import { lazyScreen } from '@/navigation/lazyScreen';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { HomeScreen } from '@/screens/Home/HomeScreen';

const ProductsScreen = lazyScreen<TabScreenProps<HomeRoutes, 'Products'>>(
  async () => (await import('@/screens/Products/ProductsScreen')).ProductsScreen,
);

export const HomeRouter: TabRouter<HomeRoutes> = [
  { name: Routes.Home, component: HomeScreen, options: withoutHeader },
  { name: Routes.Products, component: ProductsScreen, options: backHeader },
  { name: Routes.Search, component: ComingSoon, options: withoutHeader },
  { name: Routes.Product, component: ComingSoon, options: withoutHeader },
  { name: Routes.Landing, component: ComingSoon, options: backHeaderProduct },
  { name: Routes.Menu, component: ComingSoon, options: backHeaderMenu },
  { name: Routes.StaticInfoPage, component: ComingSoon, options: withoutHeader },
  { name: Routes.CreditRegistration, component: ComingSoon, options: finavelHeader },
  { name: Routes.CatalogDetail, component: ComingSoon, options: withoutHeader },
];

export const HomeNavigator = stackNavigator(HomeRouter, Routes.Home);
