import { isChanging } from '@/state/operations';
import type { AppThunk, RootState } from '@/state/store';
import { CLIENTS, getContactsThunk } from '@/state/user/contactsOperations';
import { Status } from '@/utils/status';
import { ADDRESSES, reloadAddresses } from './ownAddresses';

/**
 * An order goes where the backend says that she or her client lives. Waits for what she has just
 * changed about that, and answers whether it is known. Whoever has left asks no more: two who ask would
 * overtake each other for ever.
 */
export const settleAddresses =
  (isForClient: boolean, isWanted: () => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // A reload that another one has overtaken has shown nothing yet.
    while (isWanted() && !areOwnSettled(getState())) {
      if ((await dispatch(reloadAddresses())).how === 'failed') return false;
    }
    while (isForClient && isWanted() && !areClientsSettled(getState())) {
      if (!(await dispatch(getContactsThunk()))) return false;
    }
    return isWanted();
  };

const areOwnSettled = ({ shippingAddresses }: RootState) =>
  shippingAddresses.status === Status.SUCCESS && !isChanging(ADDRESSES);

const areClientsSettled = ({ user }: RootState) =>
  user.contactsStatus === Status.SUCCESS && !isChanging(CLIENTS);
