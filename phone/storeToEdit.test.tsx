import { fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { EditInformation } from '@/screens/WebStore/EditInformation/EditInformation';
import { useStoreToEdit } from '@/screens/WebStore/useOwnStore';
import { updateSociaStore } from '@/services/customerService';
import { getEarningsMargins, updateEarningsMargin } from '@/services/productService';
import {
  fetchCustomStoreData,
  updateSociaStoreData,
} from '@/state/sociaStore/sociaStoreOperations';
import { selectSociaStoreId } from '@/state/sociaStore/sociaStoreSelectors';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

const { dispatch, getState } = stateStore;
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={stateStore}>{children}</Provider>
);

// A press right after another test's last one would seem to be the second half of a double tap.
beforeEach(() => new Promise((goOn) => setTimeout(goOn, 600)));

test('an edit of her store begins with what was saved last, here or on another phone', async () => {
  await signInForTests();
  await dispatch(fetchCustomStoreData());
  await updateSociaStore(
    { welcome_message: 'De la tableta' },
    selectSociaStoreId(getState()) ?? '',
  );
  const first = renderHook(() => useStoreToEdit(), { wrapper });
  expect(first.result.current.data).toBeNull();
  await waitFor(() =>
    expect(first.result.current.data).toMatchObject({ welcome_message: 'De la tableta' }),
  );
  first.unmount();

  const saving = dispatch(updateSociaStoreData({ welcome_message: 'De aquí' }));
  const greetings = new Set<string | null | undefined>();
  const { result } = renderHook(
    () => {
      const { data } = useStoreToEdit();
      if (data) greetings.add(data.welcome_message);
      return data;
    },
    { wrapper },
  );
  await saving;
  await waitFor(() => expect(result.current).not.toBeNull());
  expect([...greetings]).toEqual(['De aquí']);
});

test.each([
  {
    what: 'a new greeting leaves her margins as another phone has saved them meanwhile',
    weekly: undefined,
    edit: () => fireEvent.changeText(screen.getByLabelText(/Mensaje de bienvenida/), 'Hola'),
    margin: 60,
  },
  {
    what: 'a new margin doesn’t bring weekly payments',
    weekly: undefined,
    edit: () => fireEvent.press(screen.getByText('+80%')),
    margin: 80,
  },
  {
    what: 'weekly payments that she switches on are offered',
    weekly: true,
    edit: () => {
      const toggle = screen.getByLabelText('Mostrar pagos semanales');
      fireEvent(toggle, 'valueChange', !toggle.props.value);
    },
    margin: 60,
  },
])('$what', async ({ edit, margin, weekly }) => {
  await signInForTests();
  const { customerId } = getState().user;
  await updateEarningsMargin(customerId, { earnings_margin: 45 });
  const navigation = { goBack: jest.fn(), isFocused: () => true };
  render(<EditInformation navigation={navigation} />, { wrapper });
  await screen.findByText('+80%');
  await updateEarningsMargin(customerId, { earnings_margin: 60 });
  edit();
  fireEvent.press(screen.getByText('Guardar'), { nativeEvent: { timestamp: Date.now() } });
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalled());
  const saved = await getEarningsMargins(customerId);
  expect(Number(saved.earnings_margin)).toBe(margin);
  expect(saved.weekly_installments).toBe(weekly);
});
