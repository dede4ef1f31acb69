import type { NavigatorScreenParams, ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { CatalogLinks, CatalogRecord, SearchResultsFilters } from '@/domain/catalogs';
import type { CustomCart } from '@/domain/clientOrders';
import type { CreditStateValue } from '@/domain/credit';
import type { Contact } from '@/domain/customer';
import type { LandingSegments } from '@/domain/landingPaths';
import type { MenuItem } from '@/domain/menu';
import type { ListedOrder, OrderHistoryEntry, OrderKind } from '@/domain/orderHistory';
import type { SelectedFilter, SortOption } from '@/domain/search';
import type { ShoppingListId } from '@/domain/shoppingList';
import type { RouteName } from './routes';
import type { StaticPageName } from './staticPages';

// What each screen is opened with, one list a stack.

/** What several stacks show. */
type CatalogDetail = {
  catalog: CatalogRecord;
  catalogPages: { uri: string }[];
  isCustom?: boolean;
};
type StaticInfoPage = { page: StaticPageName };
type PriceList = { storeName?: string } | undefined;

/** What a listing shows, also after a reload: a landing page, a link's search, or what was looked for. */
export type Listing = LandingSegments & {
  link?: string;
  /** The name of the menu's entry that leads there. */
  menuEntry?: string;
  query?: string;
  filters?: SelectedFilter[];
  /** How she has narrowed and ordered it since. */
  choice?: { filters: SelectedFilter[]; sortOption: SortOption };
  /** It was begun before its page opened. */
  pageId?: string;
};

export type HomeRoutes = {
  Home: undefined;
  /** Without parameters, all that the shop has. */
  Products: Listing | undefined;
  Search: undefined;
  Product: {
    urlKey: string;
    singleResult?: boolean;
    /** She has put it in place of the one that the page was opened for. */
    isSwitched?: boolean;
  };
  Landing: undefined;
  /** Without parameters, the menu's first level. */
  Menu: { options?: MenuItem[]; parentName?: string } | undefined;
  StaticInfoPage: StaticInfoPage;
  CreditRegistration: undefined;
  CatalogDetail: CatalogDetail;
};

export type SalesRoutes = {
  Sales: undefined;
  MyMargins: undefined;
  StaticInfoPage: StaticInfoPage;
  PriceList: PriceList;
  SociaStoreTutorial: undefined;
  SociaStoreActivationFlow: undefined;
  CreatingSociaStore: undefined;
  SociaStore: undefined;
  SociaStoreOrders: undefined;
  EditInformation: undefined;
  SociaStoreOrderDetails: { item?: CustomCart } | undefined;
  SociaStoreNewOrder: undefined;
  SociaStoreNewOrderSuccess: undefined;
  /** Of a client's order, so that the way back leads there. */
  Product: HomeRoutes['Product'];
  CorvessaEvent: { title?: string; tabIndex?: number } | undefined;
  MyClients: undefined;
  ClientDetails: { clientDetails: Contact };
  NewFeatures: undefined;
  NewFeaturesContent: { title: string; url: string };
};

export type CatalogsRoutes = {
  /** The catalog to open once the list is there. */
  Catalogs: { preselectedCatalog?: string; catalogType?: string } | undefined;
  CatalogDetail: CatalogDetail;
  ShareCatalog: { catalog: CatalogRecord };
  ShareCatalogFinal:
    | {
        /** Of its record, which goes when she leaves the page. */
        id?: string;
        catalogId?: number | string;
        catalogName?: string;
        /** Tells it from others that wait beside it: what was found, and the prices that she chose. */
        contents?: string;
        prices?: string;
        returnScreen?: RouteName;
        /** Where the finished catalog is; none that could not be made. */
        links?: CatalogLinks;
        /** She has sent it to somebody, or has its address or file. */
        isPassedOn?: boolean;
      }
    | undefined;
  /** The search whose products it is made of, and what she had limited it to. */
  SearchResultsCatalog: { search: SearchResultsFilters; filters: SelectedFilter[] };
};

export type StoreRoutes = {
  Store: undefined;
  ProductLocations: undefined;
  StoresInfo: undefined;
  RejectedInStore: { storeId?: string } | undefined;
  ShoppingList: undefined;
  ShoppingListDetail: {
    shoppingListId: ShoppingListId;
    shoppingListName: string;
    shoppingListStoreId?: number | string | null;
    shoppingListItemsQty: number;
  };
};

export type AuthRoutes = {
  ForgotPass: undefined;
  ConfirmPass: undefined;
  Return: undefined;
  /** Both come with the link in the instructions. */
  ResetPass: { username: string; code: string };
  /** `username`: whose account she has just made. */
  Login: { previousScreen?: RouteName; username?: string } | undefined;
  LoginPassStep: { username?: string; previousRoute?: RouteName } | undefined;
  RecoverPassStep: undefined;
  AccountActivation: { step?: 0 | 1 | 2; previousRoute?: RouteName } | undefined;
  BlockedAccount: { comeFromQuestions?: boolean } | undefined;
  Onboarding: { referral_code?: string; isRenew?: boolean | string } | undefined;
  Reaffiliate: { isRenew?: boolean | string } | undefined;
  ConvertIntoSocia: undefined;
  RegularUserSignIn: undefined;
};

export type ProfileRoutes = {
  Profile: undefined;
  PersonalData: undefined;
  ShippingAddresses: undefined;
  MyBalance: undefined;
  MyMargins: undefined;
  /** `list`: the one that is shown first. */
  MyOrders: { list?: OrderKind } | undefined;
  MultiOrder: undefined;
  MyOrderDetails: {
    orderNumber: OrderHistoryEntry['magento_order_id'];
    orderItem: ListedOrder;
    /** The list that the order stands in; none for one that was searched for. */
    tabIndex?: number;
    /** Opens at the way to pay it. */
    isToPay?: boolean;
  };
  OrderPaymentReference: { paymentRefURL: string };
  MyReturns: undefined;
  CreditRegistration: undefined;
  Finavel: undefined;
  FinavelPaymentReference: undefined;
  FinavelDetails: { state: CreditStateValue };
  PriceList: PriceList;
  MyCredential: undefined;
  DeleteAccount: undefined;
};

export type BarcodeRoutes = {
  BarcodeScaner: undefined;
  /** What was scanned; the way back leads to the next label. */
  Product: HomeRoutes['Product'];
};

export type CheckoutRoutes = {
  CheckoutFlow: undefined;
  OrderConfirmation: undefined;
  CartList: { coupon?: string } | undefined;
  /** Opened in the bag, so that the way back leads there. */
  Product: HomeRoutes['Product'];
};

export type SubscriptionRoutes = {
  SubscriptionFlow: { subscriptionType?: string; step?: number } | undefined;
  SubscriptionConfirmation: undefined;
};

export type TutorialsRoutes = {
  /** The screen whose videos are shown first. */
  TutorialsHome: { screenName?: string } | undefined;
  TutorialVideo: { videoUrl: string };
};

/** A stack opened at its first screen, or at the one that is named. */
type Stack<Screens extends object> = NavigatorScreenParams<Screens> | undefined;

export type TabRoutes = {
  Home: Stack<HomeRoutes>;
  /** Members only. */
  Sales: Stack<SalesRoutes>;
  Catalogs: Stack<CatalogsRoutes>;
  Store: Stack<StoreRoutes>;
};

/** The tabs, and the flows that open above them. Every screen can go to these. */
export type RootRoutes = {
  BottomTabNavigator: Stack<TabRoutes>;
  Login: Stack<AuthRoutes>;
  Profile: Stack<ProfileRoutes>;
  BarcodeScaner: Stack<BarcodeRoutes>;
  CheckoutFlow: Stack<CheckoutRoutes>;
  SubscriptionFlow: Stack<SubscriptionRoutes>;
  MercadoPagoFlow: {
    preferenceId: string | null;
    initPoint?: string | null;
    orderId?: number | string;
  };
  Tutorials: Stack<TutorialsRoutes>;
};

/** A name that exists twice means the screen of the own stack. */
type Within<Own, Around> = Own & Omit<Around, keyof Own>;

interface ScreenProps<Own extends ParamListBase, Name extends keyof Own, Around> {
  navigation: NativeStackNavigationProp<Within<Own, Around>, Name>;
  route: RouteProp<Own, Name>;
}

/** What a screen of a tab receives: `({ route }: TabScreenProps<HomeRoutes, 'Product'>) => …` */
export type TabScreenProps<Own extends ParamListBase, Name extends keyof Own> = ScreenProps<
  Own,
  Name,
  Within<TabRoutes, RootRoutes>
>;

/** What a screen of a flow receives. The shop lies below it: `openInShop(…)`, `returnToShop()`. */
export type FlowScreenProps<Own extends ParamListBase, Name extends keyof Own> = ScreenProps<
  Own,
  Name,
  RootRoutes
>;

declare global {
  namespace ReactNavigation {
    // What `useNavigation()` knows in components that any stack may show.
    interface RootParamList extends RootRoutes {}
  }
}
