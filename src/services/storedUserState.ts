import type { StoredUserState } from '@/domain/customer';
import { getData, storeData } from '@/utils/storage';

const USER_STATE = 'userstate';

export const saveUserStateToAsyncStorage = async (state: StoredUserState): Promise<void> => {
  await storeData(USER_STATE, JSON.stringify(state));
};

/** Fails when what is stored can't be read. */
export const getUserStateFromAsyncStorage = async (): Promise<StoredUserState | null> => {
  const stored = await getData(USER_STATE);
  return stored ? JSON.parse(stored) : null;
};
