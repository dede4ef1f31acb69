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
  true,
);

const ProductScreen = lazyScreen<TabScreenProps<HomeRoutes, 'Product'>>(
  async () => (await import('@/screens/Product/ProductScreen')).ProductScreen,
  true,
);
const SearchScreen = lazyScreen<TabScreenProps<HomeRoutes, 'Search'>>(
  async () => (await import('@/screens/Search/SearchScreen')).SearchScreen,
);
const MenuScreen = lazyScreen<TabScreenProps<HomeRoutes, 'Menu'>>(
  async () => (await import('@/screens/Menu/MenuScreen')).MenuScreen,
);

const StaticInfoPageScreen = lazyScreen<TabScreenProps<HomeRoutes, 'StaticInfoPage'>>(
  async () => (await import('@/screens/StaticInfoPage/StaticInfoPageScreen')).StaticInfoPageScreen,
);
const CatalogDetailScreen = lazyScreen(
  async () =>
    (await import('@/screens/Catalogs/CatalogDetail/CatalogDetailScreen')).CatalogDetailScreen,
);
const LandingScreen = lazyScreen(
  async () => (await import('@/screens/Affiliation/Landing/LandingScreen')).LandingScreen,
);
const CreditRegistrationScreen = lazyScreen(
  async () =>
    (await import('@/screens/Credit/CreditRegistration/CreditRegistrationScreen'))
      .CreditRegistrationScreen,
);

const HomeRouter: TabRouter<HomeRoutes> = [
  { name: Routes.Home, component: HomeScreen, options: withoutHeader },
  { name: Routes.Products, component: ProductsScreen, options: backHeader },
  { name: Routes.Search, component: SearchScreen, options: withoutHeader },
  { name: Routes.Product, component: ProductScreen, options: withoutHeader },
  { name: Routes.Landing, component: LandingScreen, options: backHeaderProduct },
  { name: Routes.Menu, component: MenuScreen, options: backHeaderMenu },
  { name: Routes.StaticInfoPage, component: StaticInfoPageScreen, options: withoutHeader },
  { name: Routes.CreditRegistration, component: CreditRegistrationScreen, options: finavelHeader },
  { name: Routes.CatalogDetail, component: CatalogDetailScreen, options: withoutHeader },
];

export const HomeNavigator = stackNavigator(HomeRouter, Routes.Home);
