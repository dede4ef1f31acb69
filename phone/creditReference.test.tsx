import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen } from '@testing-library/react-native';
import { PaymentReferenceResult } from '@/screens/Credit/FinavelPaymentReference/PaymentReferenceResult';
import { createCreditPaymentReferenceSuccess } from '@/state/finavel/finavelSlice';
import { stateStore } from '@/state/store';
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
