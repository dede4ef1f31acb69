import type { CustomerNumber } from '@/domain/customer';
import { validateUserAccount } from '@/services/authenticationService';
import { deleteAccount } from '@/services/customerService';
import { RefusedRequest } from '@/services/request';
import { TokenManager } from '@/services/tokenManager';
import { getClientToken } from '@/services/tokenRequests';
import { change } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { forgetCustomer } from '@/utils/customerNotes';
import { getData } from '@/utils/storage';
import { selectUserCustomerId } from './userSelectors';

/** Deletes the account of whoever is signed in. The reason is for the log. */
export const deleteOwnAccount = (reason: string) =>
  change({
    record: 'account',
    send: async (state) => {
      const customerId = selectUserCustomerId(state);
      // Its session may go with the account: should the network send this twice, the second is refused,
      // and must not end the session before she has read that it worked.
      const { AccessToken } = await TokenManager.getToken();
      try {
        return await deleteAccount(reason, customerId, AccessToken);
      } catch (error) {
        if (!(error instanceof RefusedRequest && error.status === 401)) throw error;
        return (await isDeleted(customerId)) || deleteAccount(reason, customerId);
      }
    },
    lookUp: async (state) => (await isDeleted(selectUserCustomerId(state))) || undefined,
    done: () => forgetOwner,
    failure: 'Hubo un error al intentar borrar la cuenta. Vuelva a intentarlo mas tarde',
  });

/** Signing out leaves her name on the device; a deleted account doesn't. */
const forgetOwner: AppThunk<Promise<void>> = async (_dispatch, getState) => {
  const { customerId, customerData } = getState().user;
  const username = await getData('username');
  await forgetCustomer([customerId, customerData.email ?? '', username ?? '']);
};

/** Asked as a visitor, for the account's own session may be over. */
const isDeleted = async (customerId: CustomerNumber): Promise<boolean> =>
  validateUserAccount(customerId, await getClientToken());
