import { backHeader, finavelHeader } from '@/navigation/headers/backHeaders';
import {
  finavelPaymentReferenceHeader,
  multiOrderDataHeader,
  myBalanceDataHeader,
  myCredentialHeader,
  myMarginsDataHeader,
  myOrderDetailsDataHeader,
  myOrdersDataHeader,
  myReturnsHeader,
  personalDataHeader,
  priceListDataHeader,
  profileHeaderOptions,
  shippingAddressesDataHeader,
} from '@/navigation/headers/titleHeaders';
import { lazyScreen } from '@/navigation/lazyScreen';
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { FlowScreenProps, ProfileRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

const ProfileScreen = lazyScreen(
  async () => (await import('@/screens/Profile/Profile/ProfileScreen')).ProfileScreen,
);
const PersonalDataScreen = lazyScreen(
  async () =>
    (await import('@/screens/Profile/PersonalData/PersonalDataScreen')).PersonalDataScreen,
);
const MyBalanceScreen = lazyScreen(
  async () => (await import('@/screens/Profile/MyBalance/MyBalanceScreen')).MyBalanceScreen,
);
const DeleteAccountScreen = lazyScreen(
  async () =>
    (await import('@/screens/Profile/DeleteAccount/DeleteAccountScreen')).DeleteAccountScreen,
);
const ShippingAddressesScreen = lazyScreen(
  async () =>
    (await import('@/screens/Profile/ShippingAddresses/ShippingAddressesScreen'))
      .ShippingAddressesScreen,
);
const MyMarginsScreen = lazyScreen(
  async () => (await import('@/screens/Sales/MyMargins/MyMarginsScreen')).MyMarginsScreen,
);
const PriceListScreen = lazyScreen(
  async () => (await import('@/screens/Sales/PriceList/PriceListScreen')).PriceListScreen,
);
const MyCredential = lazyScreen(
  async () => (await import('@/screens/Sales/MyCredential/MyCredential')).MyCredential,
);
const PaymentReference = lazyScreen<FlowScreenProps<ProfileRoutes, 'OrderPaymentReference'>>(
  async () =>
    (await import('@/screens/Profile/OrderPaymentReference/PaymentReference')).PaymentReference,
);
const CreditRegistrationScreen = lazyScreen(
  async () =>
    (await import('@/screens/Credit/CreditRegistration/CreditRegistrationScreen'))
      .CreditRegistrationScreen,
);
const FinavelScreen = lazyScreen(
  async () => (await import('@/screens/Credit/Finavel/FinavelScreen')).FinavelScreen,
);
const FinavelDetailsScreen = lazyScreen<FlowScreenProps<ProfileRoutes, 'FinavelDetails'>>(
  async () =>
    (await import('@/screens/Credit/FinavelDetails/FinavelDetailsScreen')).FinavelDetailsScreen,
);
const FinavelPaymentReferenceScreen = lazyScreen(
  async () =>
    (await import('@/screens/Credit/FinavelPaymentReference/FinavelPaymentReferenceScreen'))
      .FinavelPaymentReferenceScreen,
);
const MyReturnsScreen = lazyScreen(
  async () => (await import('@/screens/Profile/MyReturns/MyReturnsScreen')).MyReturnsScreen,
);
const MultiOrderScreen = lazyScreen<FlowScreenProps<ProfileRoutes, 'MultiOrder'>>(
  async () => (await import('@/screens/Profile/MultiOrder/MultiOrderScreen')).MultiOrderScreen,
);

const MyOrdersScreen = lazyScreen<FlowScreenProps<ProfileRoutes, 'MyOrders'>>(
  async () => (await import('@/screens/Profile/MyOrders/MyOrdersScreen')).MyOrdersScreen,
);
const MyOrderDetailsScreen = lazyScreen<FlowScreenProps<ProfileRoutes, 'MyOrderDetails'>>(
  async () =>
    (await import('@/screens/Profile/MyOrderDetails/MyOrderDetailsScreen')).MyOrderDetailsScreen,
);

const ProfileRouter: FlowRouter<ProfileRoutes> = [
  { name: Routes.Profile, component: ProfileScreen, options: profileHeaderOptions },
  { name: Routes.PersonalData, component: PersonalDataScreen, options: personalDataHeader },
  {
    name: Routes.ShippingAddresses,
    component: ShippingAddressesScreen,
    options: shippingAddressesDataHeader,
  },
  { name: Routes.MyBalance, component: MyBalanceScreen, options: myBalanceDataHeader },
  { name: Routes.MyMargins, component: MyMarginsScreen, options: myMarginsDataHeader },
  { name: Routes.MyOrders, component: MyOrdersScreen, options: myOrdersDataHeader },
  { name: Routes.MultiOrder, component: MultiOrderScreen, options: multiOrderDataHeader },
  {
    name: Routes.MyOrderDetails,
    component: MyOrderDetailsScreen,
    options: myOrderDetailsDataHeader,
  },
  { name: Routes.OrderPaymentReference, component: PaymentReference, options: backHeader },
  { name: Routes.MyReturns, component: MyReturnsScreen, options: myReturnsHeader },
  { name: Routes.CreditRegistration, component: CreditRegistrationScreen, options: finavelHeader },
  { name: Routes.Finavel, component: FinavelScreen, options: finavelHeader },
  {
    name: Routes.FinavelPaymentReference,
    component: FinavelPaymentReferenceScreen,
    options: finavelPaymentReferenceHeader,
  },
  { name: Routes.FinavelDetails, component: FinavelDetailsScreen, options: finavelHeader },
  { name: Routes.PriceList, component: PriceListScreen, options: priceListDataHeader },
  { name: Routes.MyCredential, component: MyCredential, options: myCredentialHeader },
  { name: Routes.DeleteAccount, component: DeleteAccountScreen, options: withoutHeader },
];

export const ProfileNavigator = stackNavigator(ProfileRouter, Routes.Profile);
