import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { useAddProducts } from '@/state/multiOrder/useAddProducts';
import type { Outcome } from '@/state/operations';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { toastBoard } from '@/utils/toastBoard';

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={stateStore}>{children}</Provider>
);

const SHOE = '41230647';
const WITHDRAWN = '41230699';

test.each([
  { skus: [SHOE], told: 'Tus productos ya están en tu bolsa' },
  {
    skus: [SHOE, WITHDRAWN],
    told: 'No pudimos agregar: ID 412306 (ya no se vende). Lo demás ya está en tu bolsa.',
  },
])('who has left before the bag was asked for $skus reads: $told', async ({ skus, told }) => {
  await signInForTests();
  const { result, unmount } = renderHook(() => useAddProducts(), { wrapper });
  const change = Promise.resolve<Outcome>({ how: 'done', answer: undefined });
  const items = skus.map((sku) => ({ sku, productId: '412306', quantity: 1 }));
  let added: Promise<unknown> | undefined;
  act(() => {
    added = result.current.add(items, change);
  });
  unmount();
  await added;
  expect(toastBoard.read('success') ?? toastBoard.read('error')).toBe(told);
});
