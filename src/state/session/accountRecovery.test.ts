import { call } from '@sandbox/testCalls';
import type { VerificationQuestion } from '@/domain/authentication';
import { failNext } from '@/services/signInForTests';
import { recoverPassEmailThunk, recoverPassThunk } from '@/state/forgotPass/forgotPassOperations';
import { forgotPassResetState, updateInput } from '@/state/forgotPass/forgotPassSlice';
import { answersVerificationSuccess, resetQuestionsStep } from '@/state/login/loginSlice';
import {
  createOTPThunk,
  sendOTPToPhone,
  validateOTPThunk,
  validateOTPWithPhone,
} from '@/state/otp/otpOperations';
import { stateStore } from '@/state/store';
import { getQuestions, setActivationPassword, verifyAnswers } from './activateAccount';
import { resetPassThunk } from './recoverPassword';
import { resetUserAppState } from './resetUserAppState';
import { getUserStatus, giveUpSignIn } from './signIn';

const mockTell = jest.fn();
jest.mock('@/utils/toast', () => ({
  showToastError: (message: string) => mockTell(message),
  showToastSuccess: (message: string) => mockTell(message),
}));
// The bag has tests of its own; here it would load on after a test has ended.
jest.mock('@/state/cart/handOverOperations', () => ({
  applyCartToUser: () => async () => {},
  keepOwnCart: () => async () => {},
}));

const { dispatch, getState } = stateStore;
const lastCode = async (): Promise<string> => (await call('GET /sandbox/codes')).body.at(-1).code;
const wrong = (code: string) => (code === '000000' ? '111111' : '000000');
const TRY_LATER = 'Ocurrió un problema, vuelva a intentarlo más tarde';

const signedIn = () =>
  new Promise<string>((resolve) => {
    const stop = stateStore.subscribe(() => {
      if (!getState().login.isLogged) return;
      stop();
      resolve(getState().user.customerId);
    });
  });

beforeEach(() => {
  mockTell.mockClear();
  resetUserAppState();
});

test('a code sent to her phone lets a new member choose a password and come in', async () => {
  await dispatch(getUserStatus('pendiente@corvessa.example'));
  await dispatch(createOTPThunk('phone'));
  expect(getState().otp.otpCreationStatus).toBe('success');

  const code = await lastCode();
  await dispatch(validateOTPThunk(wrong(code)));
  expect(getState().otp.otpValidationStatus).toBe('failed');
  expect(mockTell).toHaveBeenCalledWith(TRY_LATER);
  await dispatch(validateOTPThunk(code));
  expect(getState().otp.otpValidationStatus).toBe('success');

  const entered = signedIn();
  await dispatch(setActivationPassword('mi clave nueva'));
  expect(await entered).toBe('100003');
});

test('who has proved who she is too long ago hears that she has to do it again', async () => {
  await dispatch(getUserStatus('100003'));
  dispatch(answersVerificationSuccess({ status: 'SUCCESS' }));
  await dispatch(setActivationPassword('mi clave nueva'));
  expect(getState().login.answersVerification).toBeNull();
  expect(getState().login).toMatchObject({ status: 'idle', passSetupStatus: 'failed' });
  expect(mockTell).toHaveBeenCalledWith(
    'Tu verificación ya no es válida. Verifica de nuevo tu identidad.',
  );
});

test('who leaves while her password is being set is not signed in', async () => {
  await dispatch(getUserStatus('pendiente@corvessa.example'));
  await dispatch(createOTPThunk('email'));
  await dispatch(validateOTPThunk(await lastCode()));
  const setting = dispatch(setActivationPassword('mi clave nueva'));
  dispatch(giveUpSignIn());
  expect(await setting).toBe('givenUp');
  expect(getState().login.isLogged).toBe(false);
});

test('right answers earn a new password; wrong ones block the account in the end', async () => {
  await dispatch(getUserStatus('100001'));
  await dispatch(getQuestions());
  const questions = getState().login.verificationQuestions?.questions ?? [];
  const known: { answer: string }[] = (await call('GET /sandbox/answers')).body[0].answers;
  const pick = (isRight: boolean): VerificationQuestion[] =>
    questions.map((question, index) => {
      const chosen = question.options.find(
        ({ value }) => (value === known[index]?.answer) === isRight,
      );
      const options = question.options.map((option) => ({ ...option, checked: option === chosen }));
      return { ...question, options };
    });

  await dispatch(verifyAnswers(questions));
  expect(mockTell).toHaveBeenCalledWith(TRY_LATER);
  expect(getState().login.answersVerificationStatus).toBeUndefined();

  // She leaves before the verdict.
  const judged = dispatch(verifyAnswers(pick(true)));
  dispatch(resetQuestionsStep());
  await judged;
  expect(getState().login.createPasswordToken).toBeNull();

  await dispatch(verifyAnswers(pick(true)));
  expect(getState().login.answersVerification).toEqual({ status: 'SUCCESS' });
  expect(getState().login.createPasswordToken).toMatch(/^ey/);

  await dispatch(verifyAnswers(pick(false)));
  expect(getState().login.answersVerification).toEqual({ status: 'FAILED', retries_available: 2 });
  await dispatch(verifyAnswers(pick(false)));
  await dispatch(verifyAnswers(pick(false)));
  expect(getState().login.answersVerification).toEqual({ status: 'BLOCKED' });
});

test('what was proved is worth nothing to who looks the account up next', async () => {
  await dispatch(getUserStatus('pendiente@corvessa.example'));
  await dispatch(createOTPThunk('email'));
  await dispatch(validateOTPThunk(await lastCode()));
  const proof = () => [
    getState().otp.otpValidationStatus,
    typeof getState().login.createPasswordToken,
  ];
  expect(proof()).toEqual(['success', 'string']);
  await dispatch(getUserStatus('100003'));
  expect(proof()).toEqual(['idle', 'object']);
});

test('a forgotten password is found, reset with a code and works at once', async () => {
  const lookUp = (emailOrId: string) => dispatch(recoverPassThunk({ emailOrId }));
  await lookUp('nadie@corvessa.example');
  const error = 'No encontramos una cuenta con esta información';
  expect(getState().forgotPass).toMatchObject({ status: 'failed', error });
  // Hers is there, and nobody could look for it.
  await failNext('/v1/auth-extension/customers/lostpassword', { status: 500 });
  await lookUp('SOCIA@corvessa.example');
  expect(getState().forgotPass.error).toBe('Ocurrió un problema, vuelva a intentarlo más tarde');
  dispatch(updateInput('socia@corvessa.example'));
  expect(getState().forgotPass).toMatchObject({ status: 'idle', error: null });
  await lookUp('SOCIA@corvessa.example');
  const found = { status: 'success', error: null, correo: 'so***@corvessa.example', number: null };
  expect(getState().forgotPass).toMatchObject(found);

  dispatch(updateInput('SOCIA@corvessa.example'));
  await dispatch(recoverPassEmailThunk());
  const reset = { username: '100001', password: 'mi clave nueva' };
  const code = await lastCode();
  await dispatch(resetPassThunk({ ...reset, code: wrong(code) }));
  expect(getState().resetPass).toEqual({
    status: 'failed',
    error: 'No se pudo completar la operación, por favor intente nuevamente',
  });
  await dispatch(resetPassThunk({ ...reset, code }));
  expect(getState().resetPass).toEqual({ status: 'success', error: null });
  expect(getState().login.token).toMatch(/^ey/);
  expect(mockTell).not.toHaveBeenCalled();

  // Signed in already, she sees no other sign of it.
  await dispatch(recoverPassEmailThunk());
  await dispatch(resetPassThunk({ ...reset, code: await lastCode() }));
  expect(mockTell.mock.calls).toEqual([['Su contraseña se actualizó correctamente']]);

  dispatch(forgotPassResetState());
  dispatch(updateInput('nadie@corvessa.example'));
  await expect(dispatch(recoverPassEmailThunk())).rejects.toThrow('Username/client id');
});

test('a recovery that was left stays empty, and a lost connection is no unknown account', async () => {
  const lookUp = () => dispatch(recoverPassThunk({ emailOrId: '100001' }));
  const path = '/v1/auth-extension/customers/lostpassword';
  await failNext(path, { delay: 200 });
  const late = lookUp();
  dispatch(forgotPassResetState());
  await late;
  expect(getState().forgotPass).toMatchObject({ status: 'idle', correo: null });

  await failNext(path, { drop: true });
  await lookUp();
  expect(getState().forgotPass.error).toMatch('Parece que no tienes internet');
});

test.each(['5512345678', '+52 55 1234 5678'])('a code proves that %s is hers', async (phone) => {
  await dispatch(sendOTPToPhone(phone));
  expect(getState().otp.newCodeStatus).toBe('success');
  const code = await lastCode();
  await dispatch(validateOTPWithPhone(wrong(code), '525512345678'));
  expect(getState().otp.otpValidationStatus).toBe('failed');
  expect(mockTell).toHaveBeenCalledWith(TRY_LATER);
  await dispatch(validateOTPWithPhone(code, '525512345678'));
  expect(getState().otp.otpValidationStatus).toBe('success');
});

test.each([
  [401, 'wrong'],
  [503, 'unjudged'],
])('a code that is answered with %d is %s', async (status, verdict) => {
  await failNext('/v1/otps/*', { status, times: 2 });
  expect(await dispatch(validateOTPWithPhone('123456', '525512345678'))).toBe(verdict);
});

test('a code that could not be sent is told, or only recorded for a typed number', async () => {
  await dispatch(getUserStatus('100001'));
  await failNext('/v1/*', { status: 201, times: 2 });
  await dispatch(createOTPThunk('email'));
  await dispatch(sendOTPToPhone('5512345678'));
  expect(getState().otp).toMatchObject({ otpCreationStatus: 'failed', newCodeStatus: 'failed' });
  expect(mockTell.mock.calls).toEqual([[TRY_LATER]]);
});
