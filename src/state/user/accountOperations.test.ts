import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { showToastError } from '@/utils/toast';
import { deleteOwnAccount } from './accountOperations';
import { signInForTests } from './signInForTests';

jest.mock('@/utils/toast');

test.each([
  [undefined, 'done'],
  [{ lost: true }, 'done'],
  [{ drop: true }, 'failed'],
  [{ status: 500 }, 'failed'],
  [{ status: 200 }, 'failed'],
])('with the fault %j, deleting her account is %s', async (fault, how) => {
  await signInForTests();
  jest.clearAllMocks();
  if (fault) await failNext('/v1/customers', { method: 'DELETE', ...fault });
  expect((await stateStore.dispatch(deleteOwnAccount('Otros'))).how).toBe(how);
  expect(showToastError).toHaveBeenCalledTimes(how === 'done' ? 0 : 1);
});
