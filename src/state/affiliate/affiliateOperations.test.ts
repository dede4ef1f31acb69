import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { showToastError } from '@/utils/toast';
import { isEmailTaken, validateSociaEmail } from './affiliateOperations';

jest.mock('@/utils/toast');

const check = async (email: string) => {
  const outcome = await stateStore.dispatch(validateSociaEmail(email));
  const isTaken = outcome.how === 'failed' && isEmailTaken(outcome.error);
  return { how: outcome.how, isTaken, status: stateStore.getState().affiliate.validationStatus };
};

test('a free address, one that is taken and one that could not be checked are told apart', async () => {
  expect(await check('nadie@corvessa.example')).toMatchObject({ how: 'done', status: 'success' });
  expect(await check('Socia@corvessa.example')).toEqual({
    how: 'failed',
    isTaken: true,
    status: 'idle',
  });
  expect(showToastError).toHaveBeenCalledTimes(1);
  await failNext('/v1/customers/email');
  expect(await check('nadie@corvessa.example')).toEqual({
    how: 'failed',
    isTaken: false,
    status: 'failed',
  });
  expect(showToastError).toHaveBeenCalledTimes(1);
});
