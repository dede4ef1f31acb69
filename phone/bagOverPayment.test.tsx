import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { MembershipPayment } from '@/screens/Affiliation/Purchase/MembershipPayment';
import { CartScreen } from '@/screens/Cart/CartScreen';
import { SubscriptionPaymentStep } from '@/screens/Catalogs/Subscription/SubscriptionPaymentStep';
import { addItemToCart, getCartItemsList } from '@/state/cart/cartOperations';
import { cleanCartInfo } from '@/state/cart/cartSlice';
import { fetchCatalogs } from '@/state/catalogOnboarding/catalogOnboardingOperations';
import { setSelectedCatalog } from '@/state/catalogOnboarding/catalogOnboardingSlice';
import { loginSuccess } from '@/state/login/loginSlice';
import { creatingOrder, creatingOrderFailure } from '@/state/order/orderSlice';
import { bagAlone } from '@/state/purchase/purchaseBag';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { answers } from '@/utils/answersForTests';
import { press, see } from './app';

jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'));

// What is bought alone is in her bag while she pays it, and a message may open that above the payment.

const shoe = '41230645';
const plan = { name: 'tu suscripción', skus: ['99000196'] };
const { dispatch, getState } = stateStore;
const bag = () => getState().cart.cart.items.map(({ sku }) => sku);

const Root = createNativeStackNavigator();
const Bag = stackNavigator(
  [
    { name: 'CartList', component: CartScreen, options: withoutHeader },
    { name: 'CheckoutFlow', component: () => null, options: withoutHeader },
  ],
  'CartList',
);
const place = createNavigationContainerRef();
const openPage = () => place.getCurrentRoute()?.name;
const openBag = () => act(() => place.dispatch({ type: 'NAVIGATE', payload: { name: 'Bag' } }));

const open = (name: 'Login' | 'SubscriptionFlow', page: () => React.ReactNode) =>
  render(
    <Provider store={stateStore}>
      <NavigationContainer ref={place}>
        <Root.Navigator>
          <Root.Screen name={name} component={page} />
          <Root.Screen name="Bag" component={Bag} />
        </Root.Navigator>
      </NavigationContainer>
    </Provider>,
  );

const addShoe = async () => {
  await dispatch(addItemToCart({ item: { sku: shoe, qty: 1 } }));
  await dispatch(getCartItemsList());
};

test('shoes that she adds while a provider’s page is open aren’t paid as a part of her package', async () => {
  await signInForTests('cliente@corvessa.example', 'cliente123');
  await dispatch(fetchCatalogs());
  const [chosen] = getState().catalogOnboarding.catalogs;
  if (chosen) dispatch(setSelectedCatalog(chosen));
  const phone = { isSaving: false, isProven: () => true, setProven() {}, change: async () => {} };
  open('Login', () => (
    <MembershipPayment
      {...{ kind: 'membership', title: '', label: '', fullName: '', phone, onReturn() {} }}
    />
  ));
  await see('Total a pagar ahora');
  act(() => void dispatch(creatingOrder()));
  await act(addShoe);
  answers.push('Vaciar y continuar');
  act(() => void dispatch(creatingOrderFailure('MercadoPago error')));
  await waitFor(() => expect(answers).toEqual([]));
  await see('Total a pagar ahora');
  expect(bag()).not.toContain(shoe);
});

test('a subscription stays in her bag until she has paid it, however late that could be read', async () => {
  await signInForTests();
  expect(await dispatch(bagAlone(plan))).toBe(true);
  dispatch(cleanCartInfo());
  open('SubscriptionFlow', () => <SubscriptionPaymentStep purchase={plan} onContinue={() => {}} />);
  await see('$59');
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(bag()).toEqual(plan.skus);
  openBag();
  await press('Pagar | Apartar');
  await waitFor(() => expect(openPage()).toBe('SubscriptionFlow'));
  expect(bag()).toEqual(plan.skus);
});

test('what she has gone back from doesn’t keep her from paying her shoes', async () => {
  await signInForTests();
  dispatch(loginSuccess());
  expect(await dispatch(bagAlone({ name: 'tu paquete', skus: ['88010196'] }))).toBe(true);
  await addShoe();
  open('Login', () => null);
  openBag();
  await press('Pagar | Apartar');
  await waitFor(() => expect(openPage()).toBe('CheckoutFlow'));
  expect(bag()).toEqual([shoe]);
});
