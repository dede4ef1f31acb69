import { CorvessaEventHeaderOptions } from '@/navigation/headers/bagHeaders';
import {
  editSociaStoreInformationHeader,
  MyClientsHeader,
  myMarginsDataHeader,
  NewFeaturesHeader,
  priceListDataHeader,
  StoreNewOrdersHeader,
  StoreOrderDetailsHeader,
  sociaStoreActivationHeader,
  sociaStoreHeader,
  sociaStoreOrdersHeader,
} from '@/navigation/headers/titleHeaders';
import { lazyScreen } from '@/navigation/lazyScreen';
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import { UpcomingScreen } from '@/navigation/UpcomingScreen';
import type { SalesRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const MyMarginsScreen = lazyScreen(
  async () => (await import('@/screens/MyMargins/MyMarginsScreen')).MyMarginsScreen,
);

export const SalesRouter: TabRouter<SalesRoutes> = [
  { name: Routes.Sales, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.MyMargins, component: MyMarginsScreen, options: myMarginsDataHeader },
  { name: Routes.StaticInfoPage, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.PriceList, component: UpcomingScreen, options: priceListDataHeader },
  {
    name: Routes.SociaStoreTutorial,
    component: UpcomingScreen,
    options: sociaStoreActivationHeader,
  },
  {
    name: Routes.SociaStoreActivationFlow,
    component: UpcomingScreen,
    options: sociaStoreActivationHeader,
  },
  { name: Routes.CreatingSociaStore, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.SociaStore, component: UpcomingScreen, options: sociaStoreHeader },
  { name: Routes.SociaStoreOrders, component: UpcomingScreen, options: sociaStoreOrdersHeader },
  {
    name: Routes.EditInformation,
    component: UpcomingScreen,
    options: editSociaStoreInformationHeader,
  },
  {
    name: Routes.SociaStoreOrderDetails,
    component: UpcomingScreen,
    options: StoreOrderDetailsHeader,
  },
  { name: Routes.SociaStoreNewOrder, component: UpcomingScreen, options: StoreNewOrdersHeader },
  { name: Routes.SociaStoreNewOrderSuccess, component: UpcomingScreen, options: withoutHeader },
  { name: Routes.CorvessaEvent, component: UpcomingScreen, options: CorvessaEventHeaderOptions },
  { name: Routes.MyClients, component: UpcomingScreen, options: MyClientsHeader },
  { name: Routes.ClientDetails, component: UpcomingScreen, options: MyClientsHeader },
  { name: Routes.NewFeatures, component: UpcomingScreen, options: NewFeaturesHeader },
  { name: Routes.NewFeaturesContent, component: UpcomingScreen, options: withoutHeader },
];

export const SalesNavigator = stackNavigator(SalesRouter, Routes.Sales);
