import type { StoredUserState } from '@/domain/customer';
import { getData, storeData } from '@/utils/storage';
import { readProfile } from './customerProfile';

const USER_STATE = 'userstate';

export const saveUserStateToAsyncStorage = async (state: StoredUserState): Promise<void> => {
  await storeData(USER_STATE, JSON.stringify(choose(state)));
};

/** Fails when what is stored can't be read. Earlier versions kept the profile with all its gaps. */
export const getUserStateFromAsyncStorage = async (): Promise<StoredUserState | null> => {
  const stored: StoredUserState | null = JSON.parse((await getData(USER_STATE)) || 'null');
  return stored && choose({ ...stored, customerData: readProfile(stored.customerData ?? {}) });
};

/** Her clients, for one, are not among it: it is also logged when the app starts. */
const choose = ({
  isSocia,
  customerData,
  estimates,
  customerId,
  personalData,
  selectedStore,
  cmToken,
  clientMode,
  tutorialsEnabled,
}: StoredUserState): StoredUserState => ({
  isSocia,
  customerData,
  estimates,
  customerId,
  personalData,
  selectedStore,
  cmToken,
  clientMode,
  tutorialsEnabled,
});
