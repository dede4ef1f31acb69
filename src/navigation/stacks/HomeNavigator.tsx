import { ComingSoon } from '@/navigation/ComingSoon';
import {
  backHeader,
  backHeaderMenu,
  backHeaderProduct,
  finavelHeader,
} from '@/navigation/headers/backHeaders';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import type { HomeRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { HomeScreen } from '@/screens/Home/HomeScreen';

export const HomeRouter: TabRouter<HomeRoutes> = [
  { name: Routes.Home, component: HomeScreen, options: withoutHeader },
  { name: Routes.Products, component: ComingSoon, options: backHeader },
  { name: Routes.Search, component: ComingSoon, options: withoutHeader },
  { name: Routes.Product, component: ComingSoon, options: withoutHeader },
  { name: Routes.Landing, component: ComingSoon, options: backHeaderProduct },
  { name: Routes.Menu, component: ComingSoon, options: backHeaderMenu },
  { name: Routes.StaticInfoPage, component: ComingSoon, options: withoutHeader },
  { name: Routes.CreditRegistration, component: ComingSoon, options: finavelHeader },
  { name: Routes.CatalogDetail, component: ComingSoon, options: withoutHeader },
];

export const HomeNavigator = stackNavigator(HomeRouter, Routes.Home);
