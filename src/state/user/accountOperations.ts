import { validateUserAccount } from '@/services/authenticationService';
import { deleteAccount } from '@/services/customerService';
import { getClientToken } from '@/services/tokenRequests';
import { change } from '@/state/operations';
import { selectUserCustomerId } from './userSelectors';

/** Deletes the account of whoever is signed in. The reason is for the log. */
export const deleteOwnAccount = (reason: string) =>
  change({
    record: 'account',
    send: (state) => deleteAccount(reason, selectUserCustomerId(state)),
    lookUp: async (state) => {
      // Asked as a visitor: if the account is gone, so is its session.
      const token = await getClientToken();
      const isDeleted = await validateUserAccount(selectUserCustomerId(state), token);
      return isDeleted || undefined;
    },
    failure: 'Hubo un error al intentar borrar la cuenta. Vuelva a intentarlo mas tarde',
  });
