import { call, signIn } from '@sandbox/testCalls';
import type { NewCustomer } from '@/domain/onboarding';
import { failNext, readProfile } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { showToastError } from '@/utils/toast';
import { keepReferralCode, newAccount } from './newAccount';
import { logout } from './sessionEnd';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;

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
  address: {
    ...{ zip_code: '06000', street: 'Donceles', external_number: '12', city: 'Ciudad de México' },
    ...{ state: { name: 'Ciudad de México' }, municipality: { name: 'Cuauhtémoc' } },
    ...{ colony: { name: 'Centro' }, mobile_telephone: '5512345678', reference: 'Portón' },
  },
};

const canSignIn = async (email: string, password: string) =>
  (await signIn(email, password)).status === 200;
const isIn = () => getState().login.isLogged;

beforeEach(async () => {
  await dispatch(logout());
});

test('what she changes after her account was made reaches it, and is sent once', async () => {
  const account = newAccount();
  expect(await dispatch(account.open(customer))).toBe('open');
  const changed: NewCustomer = {
    ...customer,
    ...{ email: 'otra@corvessa.example', password: 'Diferente123', first_name: 'Eva' },
    mobile_telephone: '525587654321',
    address: customer.address && { ...customer.address, street: 'Tacuba' },
  };
  await failNext('/v1/auth-extension/customers/*', { method: 'PUT', status: 500 });
  expect(await dispatch(account.open(changed))).toBe('failed');
  expect(await canSignIn(changed.email, customer.password)).toBe(true);
  expect(await dispatch(account.open(changed))).toBe('open');
  expect(await canSignIn(changed.email, changed.password)).toBe(true);
  const { firstname, addresses, custom_attributes } = await readProfile();
  expect([firstname, addresses.length, addresses[0].street]).toEqual(['Eva', 1, ['Tacuba']]);
  expect(custom_attributes).toContainEqual({
    attribute_code: 'mobile_telephone',
    value: '525587654321',
  });
});

test('an account that exists is hers if her password opens it', async () => {
  await dispatch(newAccount().open(customer));
  expect(isIn()).toBe(false);
  const wrong = { ...customer, password: 'Inventada123' };
  expect(await dispatch(newAccount().open(wrong))).toBe('taken');
  expect(await dispatch(newAccount().open(customer))).toBe('open');
  expect(isIn()).toBe(true);
});

test('nobody is signed in before there is an account, nor after she has left', async () => {
  const account = newAccount();
  await failNext('/v1/customers', { method: 'POST', status: 500 });
  expect(await dispatch(account.open(customer))).toBe('failed');
  expect(await dispatch(account.enter())).toBe(false);
  expect(showToastError).toHaveBeenLastCalledWith(
    'No se pudo crear el usuario, vuelva a intentarlo',
  );
  await dispatch(account.open(customer));
  const entry = dispatch(account.enter());
  dispatch(account.close());
  expect([await entry, isIn()]).toEqual([false, false]);
});

test('her invitation waits while she thinks it over, and isn’t the next one’s', async () => {
  const sent = jest.spyOn(globalThis, 'fetch');
  await keepReferralCode('AB12');
  dispatch(newAccount().close());
  const invited = newAccount();
  await dispatch(invited.open(customer));
  dispatch(invited.close());
  await dispatch(newAccount().open({ ...customer, email: 'hermana@corvessa.example' }));
  const bodies = sent.mock.calls.map(([, options]) => String(options?.body));
  sent.mockRestore();
  const joining = bodies.filter((body) => body.includes('Ruiz'));
  expect(joining.map((body) => body.includes('AB12'))).toEqual([true, false]);
});

test('an address that her profile doesn’t show yet isn’t sent again', async () => {
  const account = newAccount();
  await dispatch(account.open(customer));
  const token = (await signIn(customer.email, customer.password)).body.AuthenticationResult
    .AccessToken;
  const { body: profile } = await call('GET /v1/customers/me', { token });
  await failNext('/v1/customers/me', { body: { ...profile, addresses: [] } });
  expect(await dispatch(account.enter())).toBe(true);
  expect(getState().user.customerData.addresses).toHaveLength(1);
  expect((await readProfile()).addresses).toHaveLength(1);
});

test('a sign-in that failed is tried again', async () => {
  const account = newAccount();
  await dispatch(account.open(customer));
  await failNext('/v1/customers/me');
  expect(await dispatch(account.enter())).toBe(false);
  expect(await dispatch(account.enter())).toBe(true);
});
