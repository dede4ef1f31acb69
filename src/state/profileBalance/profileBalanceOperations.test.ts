import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { getProfileBalance } from './profileBalanceOperations';
import { getProfileBalanceSelector } from './profileBalanceSelectors';

const { dispatch, getState } = stateStore;
const balance = () => getProfileBalanceSelector(getState());

test('the balance is grouped by its forms, and stays when a reload fails', async () => {
  await signInForTests();
  await dispatch(getProfileBalance());
  const loaded = balance();
  expect(loaded).toMatchObject({ status: 'success', total: 720.9 });
  expect(loaded.balances.map(({ type, total }) => [type, total])).toEqual([
    ['SALDOS', 350.5],
    ['VALES', 150.5],
    ['NOTAS CREDITO', 219.9],
  ]);
  await failNext('/v1/balance/100001', { status: 500, times: 2 });
  await dispatch(getProfileBalance(true));
  expect(balance()).toEqual(loaded);
  await dispatch(getProfileBalance());
  expect(balance()).toEqual({ ...loaded, status: 'failed' });
});
