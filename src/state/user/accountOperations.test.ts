import { call } from '@sandbox/testCalls';
import { failNext, sendTwice } from '@/services/signInForTests';
import { TokenManager } from '@/services/tokenManager';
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

test('it is deleted once where the network asks for it twice, and also with a token that is over', async () => {
  await signInForTests();
  const stop = sendTwice('/v1/customers');
  expect((await stateStore.dispatch(deleteOwnAccount('Otros'))).how).toBe('done');
  stop();
  expect(TokenManager.peek()?.isLogged).toBe(true);

  await call('POST /sandbox/reset');
  await signInForTests();
  await call('POST /sandbox/expire-tokens', { body: {} });
  expect((await stateStore.dispatch(deleteOwnAccount('Otros'))).how).toBe('done');
});

test('with it go her name and her gifts from the device; what it knows of others stays', async () => {
  await signInForTests();
  const { customerId, customerData } = stateStore.getState().user;
  const names = { [customerId]: 'Lupita', [`${customerData.email}`.toUpperCase()]: 'Lupita' };
  localStorage.setItem('userIdentifiers', JSON.stringify({ ...names, 100002: 'Ana' }));
  localStorage.setItem('gift_key_name', JSON.stringify({ [customerId]: 'abril' }));
  await stateStore.dispatch(deleteOwnAccount('Otros'));
  expect(localStorage.getItem('userIdentifiers')).toBe('{"100002":"Ana"}');
  expect(localStorage.getItem('gift_key_name')).toBe('{}');
});
