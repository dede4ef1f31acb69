import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { call } from '@sandbox/testCalls';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { RefreshControl } from 'react-native';
import { Provider } from 'react-redux';
import { stackNavigator, withoutHeader } from '@/navigation/stackNavigator';
import { MembershipPayment } from '@/screens/Affiliation/Purchase/MembershipPayment';
import { CartScreen } from '@/screens/Cart/CartScreen';
import { SubscriptionPaymentStep } from '@/screens/Catalogs/Subscription/SubscriptionPaymentStep';
import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { failNext } from '@/services/signInForTests';
import { addItemToCart } from '@/state/cart/cartOperations';
import { getCartItemsList } from '@/state/cart/cartReading';
import { cleanCartInfo } from '@/state/cart/cartSlice';
import { fetchCatalogs } from '@/state/catalogOnboarding/catalogOnboardingOperations';
import { setSelectedCatalog } from '@/state/catalogOnboarding/catalogOnboardingSlice';
import { dropFromBag } from '@/state/checkout/lonePurchase';
import { loginSuccess } from '@/state/login/loginSlice';
import { creatingOrder, creatingOrderFailure } from '@/state/order/orderSlice';
import { sentOrdersOf } from '@/state/order/sentOrder';
import { bagAlone } from '@/state/purchase/purchaseBag';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { oweReading } from '@/utils/owedReadings';
import { toastBoard } from '@/utils/toastBoard';
import { press, see } from './app';

jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'));

// What is bought alone is in her bag while she pays it.

const shoe = '41230645';
const plan = { skus: ['99000196'] };
const { dispatch, getState } = stateStore;
const bag = () => getState().cart.cart.items.map(({ sku }) => sku);

const Bag = stackNavigator(
  [
    { name: 'CartList', component: CartScreen, options: withoutHeader },
    { name: 'CheckoutFlow', component: () => null, options: withoutHeader },
  ],
  'CartList',
);
const place = createNavigationContainerRef();
const openPage = () => place.getCurrentRoute()?.name;

// What one has left in a bag is in the next one's way.
beforeEach(() => call('POST /sandbox/reset'));

const open = (page: ReactNode) =>
  render(
    <Provider store={stateStore}>
      <NavigationContainer ref={place}>{page}</NavigationContainer>
    </Provider>,
  );

const addShoe = async () => {
  await dispatch(addItemToCart({ item: { sku: shoe, qty: 1 } }));
  await dispatch(getCartItemsList());
};

/** Printed catalogs, with which she joins. */
const openPackage = async () => {
  await dispatch(fetchCatalogs());
  const chosen = getState().catalogOnboarding.catalogs.find(({ type }) => type === 'IMPRESO');
  if (chosen) dispatch(setSelectedCatalog(chosen));
  const phone = { isSaving: false, isProven: () => true, setProven() {}, change: async () => {} };
  open(
    <MembershipPayment
      {...{ kind: 'membership', title: '', label: '', fullName: '', phone, onReturn() {} }}
    />,
  );
};

test('whose postal code doesn’t exist any more can change it before she joins', async () => {
  await signInForTests('cliente@corvessa.example', 'cliente123');
  await failNext('/v1/addresses', { status: 404 });
  await openPackage();
  await press('Cambiar dirección');
  await screen.findByDisplayValue('44100');
});

test('shoes that she adds on another phone while she pays aren’t a part of her package', async () => {
  await signInForTests('cliente@corvessa.example', 'cliente123');
  await openPackage();
  await see('Total a pagar ahora');
  act(() => void dispatch(creatingOrder()));
  // It would go to the old one.
  expect(screen.getByText('Editar dirección')).toBeDisabled();
  await act(addShoe);
  act(() => void dispatch(creatingOrderFailure('MercadoPago error')));
  await waitFor(() => expect(bag()).not.toContain(shoe));
  await see('Total a pagar ahora');
});

test('a subscription stays in her bag until she has paid it, however late that could be read', async () => {
  await signInForTests();
  expect(await dispatch(bagAlone(plan))).toBe(true);
  dispatch(cleanCartInfo());
  open(<SubscriptionPaymentStep purchase={plan} onContinue={() => {}} />);
  await see('$59');
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(bag()).toEqual(plan.skus);
});

test('a single catalog isn’t paid before the order can name it', async () => {
  await signInForTests();
  await failNext('/v1/products-full/990102', { status: 503, times: 99 });
  const purchase = { skus: ['99010296'] };
  expect(await dispatch(bagAlone(purchase))).toBe(true);
  open(<SubscriptionPaymentStep purchase={purchase} onContinue={() => {}} />);
  await press('Continuar con pago');
  await waitFor(() => expect(toastBoard.read('error')).toBe(NOT_COMPLETED_MESSAGE));
  expect(await sentOrdersOf('100001').read()).toEqual([]);
});

test('a package that couldn’t leave her bag is gone once she pulls it down', async () => {
  await signInForTests();
  expect(await dispatch(bagAlone({ skus: ['88010196'] }))).toBe(true);
  open(<Bag />);
  await see('Pagar | Apartar');
  await failNext('/v1/carts/*', { method: 'DELETE', status: 500 });
  await act(() => dispatch(dropFromBag(['88010196'])));
  expect(bag()).toEqual(['88010196']);
  act(() => void screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await waitFor(() => expect(bag()).toEqual([]));
});

test('a package that she has left is never ordered from her bag, which sells her shoes without it', async () => {
  await signInForTests();
  dispatch(loginSuccess());
  expect(await dispatch(bagAlone({ skus: ['88010196'] }))).toBe(true);
  await addShoe();
  open(<Bag />);
  await failNext('/v1/carts/*', { method: 'DELETE', status: 500 });
  await press('Pagar | Apartar');
  await waitFor(() => expect(toastBoard.read('error')).toBe(NOT_COMPLETED_MESSAGE));
  expect(openPage()).toBe('CartList');
  await press('Pagar | Apartar');
  await waitFor(() => expect(openPage()).toBe('CheckoutFlow'));
  expect(bag()).toEqual([shoe]);
});

test('if nothing else is in it, the shoes that made room for the package are back before she pays', async () => {
  await signInForTests();
  dispatch(loginSuccess());
  await addShoe();
  expect(await dispatch(bagAlone({ skus: ['88010196'] }))).toBe(true);
  open(<Bag />);
  await press('Pagar | Apartar');
  await waitFor(() => expect(bag()).toEqual([shoe]));
  expect(openPage()).toBe('CartList');
});

test('a bag that a broken line left a visitor’s becomes hers before she pays', async () => {
  await signInForTests('cliente@corvessa.example', 'cliente123');
  dispatch(loginSuccess());
  await addShoe();
  open(<Bag />);
  await see('Pagar | Apartar');
  const handOver = jest.fn();
  oweReading('hand-over', handOver);
  await press('Pagar | Apartar');
  await waitFor(() => expect(handOver).toHaveBeenCalled());
  expect(openPage()).toBe('CartList');
  await press('Pagar | Apartar');
  await waitFor(() => expect(openPage()).toBe('CheckoutFlow'));
});
