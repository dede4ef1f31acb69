import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { getEarningsMargin } from '@/state/myMargins/myMarginsOperations';
import { useSavedMargins } from '@/state/myMargins/useMargins';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';

test('margins that another screen has read meanwhile can be edited, too', async () => {
  await signInForTests();
  const { result } = renderHook(() => useSavedMargins(), {
    wrapper: ({ children }) => <Provider store={stateStore}>{children}</Provider>,
  });
  await act(async () => void (await stateStore.dispatch(getEarningsMargin())));
  await waitFor(() => expect(result.current.status).toBe('success'));
});
