import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { Catalogs } from '@/assets/icons/Catalogs';
import { Home } from '@/assets/icons/Home';
import { StoreTabIcon } from '@/assets/icons/StoreTabIcon';
import type { TabRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { SalesTabIcon } from './SalesTabIcon';

export interface ShopTab {
  name: keyof TabRoutes;
  title: string;
  drawIcon: (look: { focused: boolean; color: string }) => ReactNode;
}

const tabs: ShopTab[] = [
  {
    name: Routes.Home,
    title: 'Inicio',
    drawIcon: ({ color }) => <Home width={20} height={20} color={color} />,
  },
  { name: Routes.Sales, title: 'Vender', drawIcon: (look) => <SalesTabIcon {...look} /> },
  {
    name: Routes.Catalogs,
    title: 'Catálogos',
    drawIcon: ({ color }) => <Catalogs width={20} height={20} color={color} />,
  },
  {
    name: Routes.Store,
    title: 'Tiendas',
    drawIcon: ({ color }) => <StoreTabIcon width={22} height={22} color={color} />,
  },
];

const tabsForEverybody = tabs.filter(({ name }) => name !== Routes.Sales);

/** Only members sell. */
export const useShopTabs = (): ShopTab[] =>
  useSelector(selectUserIsSocia) ? tabs : tabsForEverybody;
