import type { getStateFromPath } from '@react-navigation/native';
import type {
  AuthRoutes,
  CatalogsRoutes,
  HomeRoutes,
  ProfileRoutes,
  SalesRoutes,
  StoreRoutes,
  TabRoutes,
} from '@/routes/routeParams';

type Free<Screens> = {
  [Name in keyof Screens]: undefined extends Screens[Name] ? Name : never;
}[keyof Screens];

/** The screens that can be opened by themselves: they need nothing of the one before. */
const screens: {
  Home: Free<HomeRoutes>[];
  Sales: Free<SalesRoutes>[];
  Catalogs: Free<CatalogsRoutes>[];
  Store: Free<StoreRoutes>[];
  Profile: Free<ProfileRoutes>[];
  Login: Free<AuthRoutes>[];
} = {
  Home: ['Search', 'Menu'],
  Sales: [
    'Sales',
    'MyMargins',
    'PriceList',
    'SociaStoreTutorial',
    'SociaStore',
    'SociaStoreOrders',
    'CorvessaEvent',
    'MyClients',
    'NewFeatures',
  ],
  Catalogs: ['Catalogs'],
  Store: ['Store', 'ProductLocations', 'StoresInfo', 'RejectedInStore', 'ShoppingList'],
  Profile: [
    'Profile',
    'PersonalData',
    'ShippingAddresses',
    'MyBalance',
    'MyMargins',
    'MyOrders',
    'MultiOrder',
    'MyReturns',
    'CreditRegistration',
    'Finavel',
    'FinavelPaymentReference',
    'PriceList',
    'MyCredential',
    'DeleteAccount',
  ],
  Login: ['RegularUserSignIn'],
};

const tabs: Record<keyof TabRoutes, true> = {
  Home: true,
  Sales: true,
  Catalogs: true,
  Store: true,
};

const isOneOf = <Name extends string>(name: string, table: Record<Name, unknown>): name is Name =>
  Object.hasOwn(table, name);

/** Of those, what belongs to a customer; a visitor signs in first. */
const isHers = (stack: string, screen: string) => stack === 'Profile' || screen === 'ShoppingList';

/** What an address made of screens' names opens, with the first screen of its stack below. */
export const openByName = (
  address: string,
  isSignedIn: boolean,
): ReturnType<typeof getStateFromPath> => {
  const [stack = '', screen = stack, ...rest] =
    address.split(/[?#]/, 1)[0]?.split('/').slice(1) ?? [];
  if (rest.length > 0 || !isOneOf(stack, screens)) return undefined;
  if (!screens[stack].some((name) => name === screen)) return undefined;

  const names = screen === stack ? [stack] : [stack, screen];
  const place = { name: stack, state: { routes: names.map((name) => ({ name })) } };
  if (!isSignedIn && isHers(stack, screen)) {
    return { routes: [{ name: 'BottomTabNavigator' }, { name: 'Login' }] };
  }
  if (isOneOf(stack, tabs)) {
    return { routes: [{ name: 'BottomTabNavigator', state: { routes: [place] } }] };
  }
  return { routes: [{ name: 'BottomTabNavigator' }, place] };
};
