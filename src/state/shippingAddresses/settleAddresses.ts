import type { AppThunk, RootState } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { Status } from '@/utils/status';
import { reloadAddresses } from './ownAddresses';

/**
 * An order goes where the backend says that she or her client lives. Waits for what she has just
 * changed about that, and answers whether it is known.
 */
export const settleAddresses =
  (isForClient: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // A reload that another one has overtaken has shown nothing yet.
    while (!areOwnSettled(getState())) {
      if ((await dispatch(reloadAddresses())).how === 'failed') return false;
    }
    while (isForClient && !areClientsSettled(getState())) {
      if (!(await dispatch(getContactsThunk()))) return false;
    }
    return true;
  };

const areOwnSettled = ({ shippingAddresses, address }: RootState) =>
  shippingAddresses.status === Status.SUCCESS &&
  ![shippingAddresses.addressStatus, address.status].includes(Status.LOADING);

const areClientsSettled = ({ shippingAddresses, user }: RootState) =>
  user.contactsStatus === Status.SUCCESS &&
  shippingAddresses.contactAddressStatus !== Status.LOADING;
