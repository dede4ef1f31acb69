import { readProfile, startSessionForTests } from '@/services/signInForTests';
import { resetUserAppState } from '@/state/session/resetUserAppState';
import { stateStore } from '@/state/store';
import { userUpdateCustomerData, userUpdateIsSocia } from './userSlice';

/** Puts one of the sandbox's people into the app, as after her sign-in. */
export const signInForTests = async (
  email = 'socia@corvessa.example',
  password = 'socia123',
): Promise<void> => {
  await startSessionForTests(email, password);
  const profile = await readProfile();
  resetUserAppState();
  stateStore.dispatch(userUpdateCustomerData(profile));
  stateStore.dispatch(userUpdateIsSocia(profile.group_id === 1));
};

/** What the next start would read. */
export const readStoredUser = () => JSON.parse(localStorage.getItem('userstate') ?? 'null');
