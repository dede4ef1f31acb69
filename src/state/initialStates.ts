import { addressInitialState } from './address/addressInitialState';
import { cacheInitialState } from './cache/cacheInitialState';
import { cartInitialState } from './cart/cartInitialState';
import { INITIAL_STATE as catalogsInitialState } from './catalogs/catalogsInitialState';
import { checkoutPaymentInitialState } from './checkoutPayment/checkoutPaymentInitialState';
import { checkoutStoresInitialState } from './checkoutStores/checkoutStoresInitialState';
import { INITIAL_STATE as finavelInitialState } from './finavel/finavelInitialState';
import { forgotPassInitialState } from './forgotPass/forgotPassInitialState';
import { homeInitialState } from './home/homeInitialState';
import { loginInitialState } from './login/loginInitialState';
import { menuInitialState } from './menu/menuInitialState';
import { mercadopagoInitialState } from './mercadopago/mercadopagoInitialState';
import { multiOrderInitialState } from './multiOrder/multiOrderInitialState';
import { myMarginsInitialState } from './myMargins/myMarginsInitialState';
import { myOrdersDataInitialState } from './myOrdersData/myOrdersDataInitialState';
import { orderInitialState } from './order/orderInitialState';
import { otpInitialState } from './otp/otpInitialState';
import { personalDataInitialState } from './personalData/personalDataInitialState';
import { priceListInitialState } from './priceList/priceListInitialState';
import { productInitialState } from './product/productInitialState';
import { productLocationsInitialState } from './productLocations/productLocationsInitialState';
import { profileBalanceInitialState } from './profileBalance/profileBalanceInitialState';
import { resetPassInitialState } from './resetPass/resetPassInitialState';
import { returnsInitialState } from './returns/returnsInitialState';
import { searchInitialState } from './search/searchInitialState';
import { shippingAddressesInitialState } from './shippingAddresses/shippingAddressesInitialState';
import { shoppingListInitialState } from './shoppingList/shoppingListInitialState';
import { sociaStoreInitialState } from './sociaStore/sociaStoreInitialState';
import { splashInitialState } from './splash/splashInitialState';
import { stripeInitialState } from './stripe/stripeInitialState';
import { userInitialState } from './user/userInitialState';

/** How every part of the state begins. An empty record holds the place of a slice still to come. */
export const initialStates = {
  login: loginInitialState,
  forgotPass: forgotPassInitialState,
  resetPass: resetPassInitialState,
  search: searchInitialState,
  product: productInitialState,
  user: userInitialState,
  splash: splashInitialState,
  affiliate: {},
  catalogOnboarding: {},
  addressOnboarding: {},
  checkout: {},
  cart: cartInitialState,
  checkoutPayment: checkoutPaymentInitialState,
  checkoutStores: checkoutStoresInitialState,
  order: orderInitialState,
  menu: menuInitialState,
  home: homeInitialState,
  address: addressInitialState,
  shippingAddresses: shippingAddressesInitialState,
  profileBalance: profileBalanceInitialState,
  myMargins: myMarginsInitialState,
  multiOrder: multiOrderInitialState,
  personalData: personalDataInitialState,
  myOrdersData: myOrdersDataInitialState,
  returns: returnsInitialState,
  priceList: priceListInitialState,
  productLocations: productLocationsInitialState,
  finavel: finavelInitialState,
  otp: otpInitialState,
  cache: cacheInitialState,
  catalogs: catalogsInitialState,
  mercadopago: mercadopagoInitialState,
  stripe: stripeInitialState,
  sociaStore: sociaStoreInitialState,
  shoppingList: shoppingListInitialState,
};

export type RootState = typeof initialStates;
