import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { useStoreToEdit } from '@/screens/WebStore/useOwnStore';
import { updateSociaStore } from '@/services/customerService';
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
