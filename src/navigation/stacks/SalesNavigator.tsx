import { ComingSoon } from '@/navigation/ComingSoon';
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
import { stackNavigator, type TabRouter, withoutHeader } from '@/navigation/stackNavigator';
import type { SalesRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const SalesRouter: TabRouter<SalesRoutes> = [
  { name: Routes.Sales, component: ComingSoon, options: withoutHeader },
  { name: Routes.MyMargins, component: ComingSoon, options: myMarginsDataHeader },
  { name: Routes.StaticInfoPage, component: ComingSoon, options: withoutHeader },
  { name: Routes.PriceList, component: ComingSoon, options: priceListDataHeader },
  { name: Routes.SociaStoreTutorial, component: ComingSoon, options: sociaStoreActivationHeader },
  {
    name: Routes.SociaStoreActivationFlow,
    component: ComingSoon,
    options: sociaStoreActivationHeader,
  },
  { name: Routes.CreatingSociaStore, component: ComingSoon, options: withoutHeader },
  { name: Routes.SociaStore, component: ComingSoon, options: sociaStoreHeader },
  { name: Routes.SociaStoreOrders, component: ComingSoon, options: sociaStoreOrdersHeader },
  { name: Routes.EditInformation, component: ComingSoon, options: editSociaStoreInformationHeader },
  { name: Routes.SociaStoreOrderDetails, component: ComingSoon, options: StoreOrderDetailsHeader },
  { name: Routes.SociaStoreNewOrder, component: ComingSoon, options: StoreNewOrdersHeader },
  { name: Routes.SociaStoreNewOrderSuccess, component: ComingSoon, options: withoutHeader },
  { name: Routes.CorvessaEvent, component: ComingSoon, options: CorvessaEventHeaderOptions },
  { name: Routes.MyClients, component: ComingSoon, options: MyClientsHeader },
  { name: Routes.ClientDetails, component: ComingSoon, options: MyClientsHeader },
  { name: Routes.NewFeatures, component: ComingSoon, options: NewFeaturesHeader },
  { name: Routes.NewFeaturesContent, component: ComingSoon, options: withoutHeader },
];

export const SalesNavigator = stackNavigator(SalesRouter, Routes.Sales);
