import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { SubscriptionPaymentStep } from '@/screens/Catalogs/Subscription/SubscriptionPaymentStep';
import { OwnAddressNeeded } from '@/screens/Checkout/Delivery/OwnAddressNeeded';
import { bagAlone } from '@/state/purchase/purchaseBag';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { userUpdateAddresses } from '@/state/user/userSlice';
import { press } from './app';

const plan = { skus: ['99000196'] };
const subscription = <SubscriptionPaymentStep purchase={plan} onContinue={() => {}} />;

test.each([
  ['subscribes', subscription, 'Añadir una nueva dirección'],
  [
    'sends an order to somebody else',
    <OwnAddressNeeded key="own" isComplete={false} />,
    'Añadir mi dirección',
  ],
])('who %s may live where nobody delivers', async (_, page, label) => {
  await signInForTests('sintienda@corvessa.example', 'sintienda123');
  expect(await stateStore.dispatch(bagAlone(plan))).toBe(true);
  render(
    <Provider store={stateStore}>
      <NavigationContainer>{page}</NavigationContainer>
    </Provider>,
  );
  await press(label);
  const zipCode = await screen.findByLabelText(/Código postal/);
  fireEvent.changeText(zipCode, '98050');
  fireEvent(zipCode, 'submitEditing');
  await waitFor(() => expect(screen.getByLabelText(/Calle/).props.editable).not.toBe(false));
});

test.each([
  [
    'whose telephone number lacks digits is asked for it before she pays, not refused after',
    { telephone: '55123456' },
    'Continuar con pago',
  ],
  [
    'whose postal code doesn’t exist any more can change it where she reads so',
    { postcode: '99999' },
    'Cambiar dirección',
  ],
])('%s', async (_, fault, label) => {
  const { dispatch, getState } = stateStore;
  await signInForTests();
  expect(await dispatch(bagAlone(plan))).toBe(true);
  const [home] = getState().user.customerData.addresses ?? [];
  if (!home) throw new Error('She has no address');
  dispatch(userUpdateAddresses([{ ...home, ...fault }]));
  render(
    <Provider store={stateStore}>
      <NavigationContainer>{subscription}</NavigationContainer>
    </Provider>,
  );
  await press(label);
  await screen.findByDisplayValue('Donceles');
});
