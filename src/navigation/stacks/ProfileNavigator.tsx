import { ComingSoon } from '@/navigation/ComingSoon';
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
import { type FlowRouter, stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import type { ProfileRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';

export const ProfileRouter: FlowRouter<ProfileRoutes> = [
  { name: Routes.Profile, component: ComingSoon, options: profileHeaderOptions },
  { name: Routes.PersonalData, component: ComingSoon, options: personalDataHeader },
  { name: Routes.ShippingAddresses, component: ComingSoon, options: shippingAddressesDataHeader },
  { name: Routes.MyBalance, component: ComingSoon, options: myBalanceDataHeader },
  { name: Routes.MyMargins, component: ComingSoon, options: myMarginsDataHeader },
  { name: Routes.MyOrders, component: ComingSoon, options: myOrdersDataHeader },
  { name: Routes.MultiOrder, component: ComingSoon, options: multiOrderDataHeader },
  { name: Routes.MyOrderDetails, component: ComingSoon, options: myOrderDetailsDataHeader },
  { name: Routes.OrderPaymentReference, component: ComingSoon, options: backHeader },
  { name: Routes.MyReturns, component: ComingSoon, options: myReturnsHeader },
  { name: Routes.CreditRegistration, component: ComingSoon, options: finavelHeader },
  { name: Routes.Finavel, component: ComingSoon, options: finavelHeader },
  {
    name: Routes.FinavelPaymentReference,
    component: ComingSoon,
    options: finavelPaymentReferenceHeader,
  },
  { name: Routes.FinavelDetails, component: ComingSoon, options: finavelHeader },
  { name: Routes.PriceList, component: ComingSoon, options: priceListDataHeader },
  { name: Routes.MyCredential, component: ComingSoon, options: myCredentialHeader },
  { name: Routes.DeleteAccount, component: ComingSoon, options: withoutHeader },
];

export const ProfileNavigator = stackNavigator(ProfileRouter, Routes.Profile);
