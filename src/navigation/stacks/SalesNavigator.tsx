import { useEffect } from 'react';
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
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const SalesScreen = lazyScreen<TabScreenProps<SalesRoutes, 'Sales'>>(
  async () => (await import('@/screens/Sales/SalesScreen')).SalesScreen,
  true,
);

const MyMarginsScreen = lazyScreen(
  async () => (await import('@/screens/Sales/MyMargins/MyMarginsScreen')).MyMarginsScreen,
);
const PriceListScreen = lazyScreen(
  async () => (await import('@/screens/Sales/PriceList/PriceListScreen')).PriceListScreen,
);

const StaticInfoPageScreen = lazyScreen<TabScreenProps<SalesRoutes, 'StaticInfoPage'>>(
  async () => (await import('@/screens/StaticInfoPage/StaticInfoPageScreen')).StaticInfoPageScreen,
);

const NewFeaturesScreen = lazyScreen<TabScreenProps<SalesRoutes, 'NewFeatures'>>(
  async () => (await import('@/screens/NewFeatures/NewFeaturesScreen')).NewFeaturesScreen,
);

const NewFeaturesContentScreen = lazyScreen<TabScreenProps<SalesRoutes, 'NewFeaturesContent'>>(
  async () =>
    (await import('@/screens/NewFeaturesContent/NewFeaturesContentScreen'))
      .NewFeaturesContentScreen,
);

const MyClientsContainer = lazyScreen<TabScreenProps<SalesRoutes, 'MyClients'>>(
  async () => (await import('@/screens/Sales/MyClients/MyClientsContainer')).MyClientsContainer,
);

const ClientDetailsContainer = lazyScreen<TabScreenProps<SalesRoutes, 'ClientDetails'>>(
  async () =>
    (await import('@/screens/Sales/ClientDetails/ClientDetailsContainer')).ClientDetailsContainer,
);

const CorvessaEventContainer = lazyScreen<TabScreenProps<SalesRoutes, 'CorvessaEvent'>>(
  async () =>
    (await import('@/screens/Sales/CorvessaEvent/CorvessaEventContainer')).CorvessaEventContainer,
);

const SociaStoreOrdersScreen = lazyScreen<TabScreenProps<SalesRoutes, 'SociaStoreOrders'>>(
  async () =>
    (await import('@/screens/WebStore/ClientOrders/SociaStoreOrdersScreen')).SociaStoreOrdersScreen,
);

const StoreOrderDetails = lazyScreen<TabScreenProps<SalesRoutes, 'SociaStoreOrderDetails'>>(
  async () => (await import('@/screens/WebStore/ClientOrder/StoreOrderDetails')).StoreOrderDetails,
);

const SociaStore = lazyScreen<TabScreenProps<SalesRoutes, 'SociaStore'>>(
  async () => (await import('@/screens/WebStore/SociaStore/SociaStore')).SociaStore,
);
const SociaStoreTutorialScreen = lazyScreen<TabScreenProps<SalesRoutes, 'SociaStoreTutorial'>>(
  async () =>
    (await import('@/screens/WebStore/SociaStoreTutorial/SociaStoreTutorialScreen'))
      .SociaStoreTutorialScreen,
);
const SociaStoreActivationFlowScreen = lazyScreen(
  async () =>
    (await import('@/screens/WebStore/ActivationFlow/SociaStoreActivationFlowScreen'))
      .SociaStoreActivationFlowScreen,
);
const CreatingSociaStoreScreen = lazyScreen<TabScreenProps<SalesRoutes, 'CreatingSociaStore'>>(
  async () =>
    (await import('@/screens/WebStore/CreatingSociaStore/CreatingSociaStoreScreen'))
      .CreatingSociaStoreScreen,
);
const EditInformation = lazyScreen<TabScreenProps<SalesRoutes, 'EditInformation'>>(
  async () => (await import('@/screens/WebStore/EditInformation/EditInformation')).EditInformation,
);
const SociaStoreNewOrder = lazyScreen<TabScreenProps<SalesRoutes, 'SociaStoreNewOrder'>>(
  async () => (await import('@/screens/WebStore/NewOrder/SociaStoreNewOrder')).SociaStoreNewOrder,
);
const SociaStoreNewOrderSuccess = lazyScreen<
  TabScreenProps<SalesRoutes, 'SociaStoreNewOrderSuccess'>
>(
  async () =>
    (await import('@/screens/WebStore/NewOrder/SociaStoreNewOrderSuccess'))
      .SociaStoreNewOrderSuccess,
);
const ProductScreen = lazyScreen(
  async () => (await import('@/screens/Product/ProductScreen')).ProductScreen,
);

/** From her tools she goes on to her clients. */
const Tools = (props: TabScreenProps<SalesRoutes, 'Sales'>) => {
  useEffect(() => MyClientsContainer.bring(), []);
  return <SalesScreen {...props} />;
};

const SalesRouter: TabRouter<SalesRoutes> = [
  { name: Routes.Sales, component: Tools, options: withoutHeader },
  { name: Routes.MyMargins, component: MyMarginsScreen, options: myMarginsDataHeader },
  { name: Routes.StaticInfoPage, component: StaticInfoPageScreen, options: withoutHeader },
  { name: Routes.PriceList, component: PriceListScreen, options: priceListDataHeader },
  {
    name: Routes.SociaStoreTutorial,
    component: SociaStoreTutorialScreen,
    options: sociaStoreActivationHeader,
  },
  {
    name: Routes.SociaStoreActivationFlow,
    component: SociaStoreActivationFlowScreen,
    options: sociaStoreActivationHeader,
  },
  { name: Routes.CreatingSociaStore, component: CreatingSociaStoreScreen, options: withoutHeader },
  { name: Routes.SociaStore, component: SociaStore, options: sociaStoreHeader },
  {
    name: Routes.SociaStoreOrders,
    component: SociaStoreOrdersScreen,
    options: sociaStoreOrdersHeader,
  },
  {
    name: Routes.EditInformation,
    component: EditInformation,
    options: editSociaStoreInformationHeader,
  },
  {
    name: Routes.SociaStoreOrderDetails,
    component: StoreOrderDetails,
    options: StoreOrderDetailsHeader,
  },
  { name: Routes.SociaStoreNewOrder, component: SociaStoreNewOrder, options: StoreNewOrdersHeader },
  {
    name: Routes.SociaStoreNewOrderSuccess,
    component: SociaStoreNewOrderSuccess,
    options: withoutHeader,
  },
  { name: Routes.Product, component: ProductScreen, options: withoutHeader },
  {
    name: Routes.CorvessaEvent,
    component: CorvessaEventContainer,
    options: CorvessaEventHeaderOptions,
  },
  { name: Routes.MyClients, component: MyClientsContainer, options: MyClientsHeader },
  { name: Routes.ClientDetails, component: ClientDetailsContainer, options: MyClientsHeader },
  { name: Routes.NewFeatures, component: NewFeaturesScreen, options: NewFeaturesHeader },
  { name: Routes.NewFeaturesContent, component: NewFeaturesContentScreen, options: withoutHeader },
];

export const SalesNavigator = stackNavigator(SalesRouter, Routes.Sales);
