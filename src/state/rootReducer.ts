import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { addressReducer } from './address/addressSlice';
import { addressOnboardingReducer } from './addressOnboarding/addressOnboardingSlice';
import { affiliateReducer } from './affiliate/affiliateSlice';
import { cacheReducer } from './cache/cacheSlice';
import { cartReducer } from './cart/cartSlice';
import { catalogOnboardingReducer } from './catalogOnboarding/catalogOnboardingSlice';
import { catalogsReducer } from './catalogs/catalogsSlice';
import { checkoutChoicesReducer } from './checkoutChoices/checkoutChoicesSlice';
import { checkoutPaymentReducer } from './checkoutPayment/checkoutPaymentSlice';
import { checkoutStoresReducer } from './checkoutStores/checkoutStoresSlice';
import { finavelReducer } from './finavel/finavelSlice';
import { forgotPassReducer } from './forgotPass/forgotPassSlice';
import { homeReducer } from './home/homeSlice';
import { loginReducer } from './login/loginSlice';
import { menuReducer } from './menu/menuSlice';
import { mercadopagoReducer } from './mercadopago/mercadopagoSlice';
import { multiOrderReducer } from './multiOrder/multiOrderSlice';
import { myMarginsReducer } from './myMargins/myMarginsSlice';
import { myOrdersDataReducer } from './myOrdersData/myOrdersDataSlice';
import { orderReducer } from './order/orderSlice';
import { otpReducer } from './otp/otpSlice';
import { isPageAction, pagesReducer, withoutProducts } from './pages';
import { personalDataReducer } from './personalData/personalDataSlice';
import { priceListReducer } from './priceList/priceListSlice';
import { productReducer } from './product/productSlice';
import { productLocationsReducer } from './productLocations/productLocationsSlice';
import { profileBalanceReducer } from './profileBalance/profileBalanceSlice';
import { resetPassReducer } from './resetPass/resetPassSlice';
import { returnsReducer } from './returns/returnsSlice';
import { searchReducer } from './search/searchSlice';
import { shippingAddressesReducer } from './shippingAddresses/shippingAddressesSlice';
import { shoppingListReducer } from './shoppingList/shoppingListSlice';
import { sociaStoreReducer } from './sociaStore/sociaStoreSlice';
import { splashReducer } from './splash/splashSlice';
import { stripeReducer } from './stripe/stripeSlice';
import { userReducer } from './user/userSlice';

const reduceSlices = combineReducers({
  login: loginReducer,
  forgotPass: forgotPassReducer,
  resetPass: resetPassReducer,
  search: searchReducer,
  product: productReducer,
  pages: pagesReducer,
  user: userReducer,
  splash: splashReducer,
  affiliate: affiliateReducer,
  catalogOnboarding: catalogOnboardingReducer,
  addressOnboarding: addressOnboardingReducer,
  cart: cartReducer,
  checkoutChoices: checkoutChoicesReducer,
  checkoutPayment: checkoutPaymentReducer,
  checkoutStores: checkoutStoresReducer,
  order: orderReducer,
  menu: menuReducer,
  home: homeReducer,
  address: addressReducer,
  shippingAddresses: shippingAddressesReducer,
  profileBalance: profileBalanceReducer,
  myMargins: myMarginsReducer,
  multiOrder: multiOrderReducer,
  personalData: personalDataReducer,
  myOrdersData: myOrdersDataReducer,
  returns: returnsReducer,
  priceList: priceListReducer,
  productLocations: productLocationsReducer,
  finavel: finavelReducer,
  otp: otpReducer,
  cache: cacheReducer,
  catalogs: catalogsReducer,
  mercadopago: mercadopagoReducer,
  stripe: stripeReducer,
  sociaStore: sociaStoreReducer,
  shoppingList: shoppingListReducer,
});

export type RootState = ReturnType<typeof reduceSlices>;

/** What says nothing about the person who was signed in; only signing out resets the catalogs. */
const keptWhenUserLeaves: (keyof RootState)[] = [
  'splash',
  'cache',
  'home',
  'menu',
  'search',
  'priceList',
  'productLocations',
  'catalogs',
];

/** When the user slice is reset, everything else that belongs to her goes with it. */
export const rootReducer: Reducer<RootState> = (state, action) => {
  // It touches no other page's product or listing.
  if (state && isPageAction(action)) {
    return { ...state, pages: pagesReducer(state.pages, action) };
  }
  if (!state || action.type !== 'user/userResetState') return reduceSlices(state, action);
  // What isn't handed on begins anew.
  const kept = Object.fromEntries(keptWhenUserLeaves.map((key) => [key, state[key]]));
  return reduceSlices({ ...kept, pages: withoutProducts(state.pages) }, action);
};
