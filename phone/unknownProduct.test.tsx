import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { emptyOrder } from '@/screens/WebStore/NewOrder/newOrderValues';
import { useNewOrder } from '@/screens/WebStore/NewOrder/useNewOrder';
import { failNext } from '@/services/signInForTests';
import { getSociaStoreNewOrderProductsSizes } from '@/state/multiOrder/multiOrderOperations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { showToastError } from '@/utils/toast';

jest.mock('@/utils/toast');

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={stateStore}>{children}</Provider>
);

test.each([
  [500, 'Ocurrió un problema, vuelva a intentarlo más tarde'],
  [404, 'Su producto 412306 no fue encontrado'],
])('a client’s product is only called unknown if the shop says so: %i', async (status, text) => {
  await signInForTests();
  const { result } = renderHook(() => useNewOrder(() => {}), { wrapper });
  await failNext('/v1/inventories/412306/arrival-date', { status, times: 2 });
  await act(async () => {
    await stateStore.dispatch(getSociaStoreNewOrderProductsSizes('412306', 0, false));
  });
  jest.mocked(showToastError).mockClear();
  const search = [{ productId: '412306', size: '24', quantity: '1' }];
  await act(() => result.current.register({ ...emptyOrder, search }));
  expect(jest.mocked(showToastError).mock.calls).toEqual([[text]]);
});
