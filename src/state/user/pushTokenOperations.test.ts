import { findCustomAttribute } from '@/domain/attributes';
import { updateUserDeviceToken } from '@/services/customerService';
import { readProfile } from '@/services/signInForTests';
import { loginSuccess } from '@/state/login/loginSlice';
import { stateStore } from '@/state/store';
import { keepPushToken } from './pushTokenOperations';
import { signInForTests } from './signInForTests';
import { userUpdateCustomerData } from './userSlice';

const { dispatch, getState } = stateStore;
const registered = async () => findCustomAttribute('device_token', await readProfile());

test('the shop learns whose device it is once she is signed in, and again after another phone', async () => {
  await signInForTests();
  await dispatch(keepPushToken('visitor'));
  expect(getState().user.cmToken).toBe('visitor');
  expect(await registered()).not.toBe('visitor');

  dispatch(loginSuccess());
  await dispatch(keepPushToken('hers'));
  expect(await registered()).toBe('hers');

  dispatch(userUpdateCustomerData(await readProfile()));
  await updateUserDeviceToken('100001', 'her old phone');
  await dispatch(keepPushToken('hers'));
  expect(await registered()).toBe('hers');
});
