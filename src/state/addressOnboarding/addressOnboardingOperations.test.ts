import type { NewCustomer } from '@/domain/onboarding';
import { failNext, goOfflineAfter } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { showToast, showToastError } from '@/utils/toast';
import {
  createCustomerThunk,
  isOwnAccount,
  validateZipCodeThunk,
} from './addressOnboardingOperations';

jest.mock('@/utils/toast');

const customer: NewCustomer = {
  email: 'Nueva@corvessa.example',
  password: 'Secreta123',
  mobile_telephone: '525512345678',
  first_name: 'Ana',
  father_last_name: 'Ruiz',
  mother_last_name: 'Sosa',
  dob: '1990-01-31',
  gender: 'female',
  terms_and_conditions_accepted: true,
};
const create = () => stateStore.dispatch(createCustomerThunk(customer));
const status = () => stateStore.getState().addressOnboarding.status;

test('an account is created once, and its second creation finds it there', async () => {
  expect(await create()).toEqual({ how: 'done', answer: 'created' });
  expect(await create()).toEqual({ how: 'done', answer: 'exists' });
  expect(await isOwnAccount(customer)).toBe(true);
  expect(await isOwnAccount({ ...customer, password: 'de otra persona' })).toBe(false);
  expect(status()).toBe('success');
  expect(showToastError).not.toHaveBeenCalled();
});

test('an account whose creation lost its answer exists', async () => {
  await failNext('/v1/customers', { method: 'POST', lost: true });
  expect((await create()).how).toBe('done');
});

test('while nobody knows whether it exists, she is told to try again, and that finds it', async () => {
  const reconnect = goOfflineAfter('/v1/customers');
  expect((await create()).how).toBe('unknown');
  reconnect();
  expect(jest.mocked(showToastError).mock.calls).toEqual([
    ['No se pudo crear el usuario, vuelva a intentarlo'],
  ]);
  expect(await create()).toEqual({ how: 'done', answer: 'exists' });
});

test('what never arrived and what was refused is told', async () => {
  await failNext('/v1/customers', { method: 'POST', drop: true });
  expect((await create()).how).toBe('failed');
  expect(status()).toBe('failed');
  expect(showToastError).toHaveBeenCalledWith('No se pudo crear el usuario, vuelva a intentarlo');
  await failNext('/v1/customers', { method: 'POST', status: 500 });
  expect((await create()).how).toBe('failed');
  expect((await create()).how).toBe('done');
});

test.each([
  [404, /no tenemos envíos a este código postal/],
  [503, /vuelva a intentarlo más tarde/],
])('a postal code refused with %i', async (status, text) => {
  await failNext('/v1/addresses/', { status });
  await stateStore.dispatch(validateZipCodeThunk('06000'));
  expect(showToast).toHaveBeenLastCalledWith({
    type: 'info',
    text1: expect.stringMatching(text),
  });
});
