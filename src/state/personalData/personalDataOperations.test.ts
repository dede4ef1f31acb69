import { call } from '@sandbox/testCalls';
import { failNext, readProfile, sendTwice, startSessionForTests } from '@/services/signInForTests';
import { TokenManager } from '@/services/tokenManager';
import { stateStore } from '@/state/store';
import { readStoredUser, signInForTests } from '@/state/user/signInForTests';
import { Status } from '@/utils/status';
import { showToastError, showToastSuccess } from '@/utils/toast';
import {
  redeemGiftThunk,
  sendOTPtoEmailThunk,
  updateEmailThunk,
  updatePasswordThunk,
  updateUserPersonalDataThunk,
  validateEmailThunk,
  validateOTPEmailThunk,
} from './personalDataOperations';
import { personalDataReset } from './personalDataSlice';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const progress = () => getState().personalData;
const lastError = () => jest.mocked(showToastError).mock.lastCall?.[0];

beforeEach(async () => {
  jest.clearAllMocks();
  await signInForTests();
});

test('changed personal data are the same for the backend, in memory and after a restart', async () => {
  await failNext('/v1/customers/100001', { lost: true });
  await dispatch(
    updateUserPersonalDataThunk({ mother_last_name: '', mobile_telephone: '525587654321' }),
  );
  expect(progress().status).toBe(Status.SUCCESS);
  const expected = { motherLastName: '', mobileTelephone: '5587654321', firstName: 'Guadalupe' };
  expect(getState().user.personalData).toMatchObject(expected);
  expect(readStoredUser().personalData).toMatchObject(expected);
  const phone = { attribute_code: 'mobile_telephone', value: '525587654321' };
  expect(readStoredUser().customerData.custom_attributes).toContainEqual(phone);
  expect((await readProfile()).custom_attributes).toContainEqual(phone);
});

test('a refused change leaves everything as it was', async () => {
  await failNext('/v1/customers/100001');
  await dispatch(updateUserPersonalDataThunk({ first_name: 'Lupita' }));
  expect(progress().status).toBe(Status.FAILED);
  expect(getState().user.personalData?.firstName).toBe('Guadalupe');
  expect(readStoredUser()).toBeNull();
});

test('a change that ends after she left is not written for the next person', async () => {
  await failNext('/v1/customers/100001', { delay: 200 });
  const change = dispatch(updateUserPersonalDataThunk({ first_name: 'Lupita' }));
  await TokenManager.reset();
  await change;
  expect(getState().user.personalData?.firstName).toBe('Guadalupe');
  expect(readStoredUser()).toBeNull();
});

test('a new e-mail address needs the code that was sent to it', async () => {
  const address = 'Nueva@Corvessa.example';
  await dispatch(sendOTPtoEmailThunk(address));
  await dispatch(updateEmailThunk(address, 'wrong'));
  expect([lastError(), progress().updateEmailError]).toEqual(['OTP Incorrecto', 'otp-error']);
  expect((await readProfile()).email).toBe('socia@corvessa.example');

  const [{ code }] = (await call('GET /sandbox/codes')).body;
  await failNext('/v1/customers/100001', { lost: true });
  await dispatch(updateEmailThunk(address, code));
  expect(progress().emailStatus).toBe(Status.SUCCESS);
  expect(showToastSuccess).toHaveBeenCalledWith('Correo electrónico actualizado');
  const saved = [await readProfile(), getState().user.customerData, readStoredUser().customerData];
  expect(saved.map(({ email }) => email)).toEqual(Array(3).fill('nueva@corvessa.example'));
});

test('a code that could not be checked is not called wrong', async () => {
  await dispatch(validateOTPEmailThunk('nueva@corvessa.example', 'wrong'));
  expect(progress()).toMatchObject({ updateEmailError: 'otp-error', emailStatus: 'failed' });

  dispatch(personalDataReset());
  await failNext('/v1/otps/email/validation', { drop: true });
  await dispatch(validateOTPEmailThunk('nueva@corvessa.example', '123456'));
  expect(progress()).toMatchObject({ updateEmailError: 'update-error', emailStatus: 'failed' });
  expect(lastError()).toMatch('Parece que no tienes internet');
});

test('an address that can’t be saved is told apart from a wrong code', async () => {
  await dispatch(sendOTPtoEmailThunk('cliente@corvessa.example'));
  const [{ code }] = (await call('GET /sandbox/codes')).body;
  await dispatch(updateEmailThunk('cliente@corvessa.example', code));
  expect(lastError()).toBe('Error al actualizar el email');
  expect(progress()).toMatchObject({ updateEmailError: 'update-error', emailStatus: 'failed' });
});

test.each([
  ['cliente@corvessa.example', undefined, 'El email ingresado ya esta en uso'],
  ['libre@corvessa.example', { status: 500 }, 'No se pudo verificar el Email'],
  [
    'libre@corvessa.example',
    { drop: true, times: 2 },
    'Parece que no tienes internet, verifica tu conexión y vuelve a intentarlo',
  ],
  ['libre@corvessa.example', undefined, undefined],
])('the check of %s with the fault %j says: %s', async (email, fault, message) => {
  if (fault) await failNext('/v1/customers/email', fault);
  await dispatch(validateEmailThunk(email));
  expect(lastError()).toBe(message);
  expect(progress().emailValidationStatus).toBe(message ? Status.FAILED : Status.SUCCESS);
});

test('only a password that was really changed counts as changed', async () => {
  const change = {
    current_password: 'socia123',
    new_password: 'secreta456',
    new_password_verification: 'secreta456',
  };
  await failNext('/v1/auth-extension/customers/100001/password');
  await dispatch(updatePasswordThunk(change));
  expect([progress().passwordStatus, lastError()]).toEqual([
    Status.FAILED,
    'Error al actualizar la contraseña',
  ]);
  await dispatch(updatePasswordThunk(change));
  expect(progress().passwordStatus).toBe(Status.SUCCESS);
  await startSessionForTests('socia@corvessa.example', 'secreta456');
});

test.each([
  ['made', 'socia123', 'success'],
  ['refused', 'otra clave', 'failed'],
])('a password change that was %s is known also when its answer got lost', async (...row) => {
  const [, current_password, status] = row;
  const new_password = 'secreta456';
  await failNext('/v1/auth-extension/customers/100001/password', { lost: true });
  await dispatch(
    updatePasswordThunk({
      current_password,
      new_password,
      new_password_verification: new_password,
    }),
  );
  expect(progress().passwordStatus).toBe(status);
});

test('a password that the network changes twice is changed', async () => {
  const stop = sendTwice('/password');
  const [current_password, new_password] = ['socia123', 'secreta456'];
  const change = { current_password, new_password, new_password_verification: new_password };
  await dispatch(updatePasswordThunk(change));
  stop();
  expect(progress().passwordStatus).toBe(Status.SUCCESS);
});

test('a gift whose answer got lost is redeemed', async () => {
  await failNext('/v1/subscriptions', { lost: true });
  await dispatch(redeemGiftThunk({ claimCodeKey: 'regalo', claimCode: '12345678' }));
  expect(progress().redeemGiftStatus).toBe(Status.SUCCESS);
});

test('a gift is redeemed once, and its banner stays away from then on', async () => {
  const gift = { claimCodeKey: 'regalo', claimCode: '12345678' };
  const remembered = () => localStorage.getItem('gift_key_name');

  await failNext('/v1/subscriptions');
  await dispatch(redeemGiftThunk(gift));
  expect(lastError()).toBe('Hubo un problema al intentar canjear tu código.');
  expect([remembered(), progress().redeemGiftStatus]).toEqual([null, Status.FAILED]);

  await dispatch(redeemGiftThunk(gift));
  expect(showToastSuccess).toHaveBeenCalledWith('¡Código canjeado correctamente!');
  localStorage.setItem('gift_key_name', '{"100002":"otro"}');
  await dispatch(redeemGiftThunk(gift));
  expect(lastError()).toBe('¡Lo siento! Guadalupe, ya has usado esta promoción.');
  expect(remembered()).toBe('{"100001":"regalo","100002":"otro"}');
});
