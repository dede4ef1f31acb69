import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { fetchDevolutionGuides } from './returnsOperations';

const { dispatch, getState } = stateStore;

test('a customer sees her own return guides, and keeps them when a reload fails', async () => {
  await signInForTests();
  await dispatch(fetchDevolutionGuides());
  const { guides } = getState().returns;
  expect(guides).toHaveLength(2);
  await failNext('/v1/devolution-guide/guides');
  await dispatch(fetchDevolutionGuides());
  expect(getState().returns).toMatchObject({ guides, status: 'failed' });

  await signInForTests('cliente@corvessa.example', 'cliente123');
  expect(getState().returns.guides).toBeNull();
  await dispatch(fetchDevolutionGuides());
  expect(getState().returns.guides).toEqual([]);
});
