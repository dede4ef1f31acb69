import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen, waitFor } from '@testing-library/react-native';
import { NextPaymentsSection } from '@/screens/Credit/Finavel/NextPaymentsSection';
import { PaymentReferenceResult } from '@/screens/Credit/FinavelPaymentReference/PaymentReferenceResult';
import { createCreditPaymentReferenceSuccess } from '@/state/finavel/finavelSlice';
import { rememberReference } from '@/state/finavel/rememberReference';
import { stateStore } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { showPage } from './showPage';

const Stack = createNativeStackNavigator();

test.each([
  { time: '21:59', end: '10pm (hora del centro) del 31 de diciembre' },
  // Nobody says how long this one is taken.
  { time: '22:00', end: null },
])('a reference that is made at $time says until when it can be paid: $end', ({ time, end }) => {
  const paymentReference = { referencias: {} };
  stateStore.dispatch(createCreditPaymentReferenceSuccess({ paymentReference, paymentTotal: 336 }));
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.parse(`2026-12-31T${time}:00-06:00`));
  showPage(
    <Stack.Screen name="Reference">
      {() => <PaymentReferenceResult onEdit={() => {}} />}
    </Stack.Screen>,
  );
  now.mockRestore();
  screen.getByText('Total a pagar: $336');
  const told = screen.queryByText(/^Referencia válida hasta las/);
  if (end) expect(told).toHaveTextContent(end, { exact: false });
  else expect(told).toBeNull();
});

test('without a line at the till, the codes that she got today are still within reach', async () => {
  const hers = selectUserCustomerId(stateStore.getState());
  const reference = { paymentReference: { referencias: {} }, paymentTotal: 336 };
  const button = () => screen.getByRole('button', { name: 'Generar referencia de pago' });
  const showSummary = () =>
    showPage(<Stack.Screen name="Finavel">{() => <NextPaymentsSection />}</Stack.Screen>);
  showSummary();
  expect(button()).toBeDisabled();
  screen.unmount();
  await rememberReference(hers, reference, []);
  showSummary();
  await waitFor(() => expect(button()).toBeEnabled());
});
