import type { AddressRequest } from '@/domain/addresses';
import type { CustomerAddress } from '@/domain/customer';
import { addNewAddress, editAddress } from '@/services/accountService';
import { getCustomerAddresses } from '@/services/authenticationService';
import { getEstimates } from '@/services/productService';
import { validateZipCodeAddresses } from '@/state/cache/cacheOperations';
import type { AppThunk } from '@/state/store';
import { saveUserState } from '@/state/user/saveUserState';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { userUpdateAddresses, userUpdateEstimates } from '@/state/user/userSlice';
import { watchSession } from '@/utils/lateAnswers';

/** Brings the customer's addresses as the backend has them, and where they lie. */
export const reloadAddresses = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isSameSession = watchSession();
  const addresses = await getCustomerAddresses();
  if (!addresses) throw new Error('No Address');
  if (!isSameSession()) return;
  dispatch(userUpdateAddresses(addresses));
  await dispatch(validateZipCodeAddresses());
  if (isSameSession()) await dispatch(saveUserState());
};

/** Adds an address or, with an id, changes that one. Its phone number is the form's ten digits. */
export const saveAddress =
  (address: AddressRequest, addressId?: CustomerAddress['id']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const customerId = selectUserCustomerId(getState());
    const request = { ...address, mobile_telephone: `52${address.mobile_telephone}` };
    if (addressId === undefined) await addNewAddress(request, customerId);
    else await editAddress(request, customerId, addressId);
    if (address.default_shipping) {
      // The address is saved, whatever becomes of this.
      const estimate = await getEstimates(address.zip_code).catch(() => undefined);
      if (isSameSession()) dispatch(userUpdateEstimates(estimate));
    }
    if (isSameSession()) await dispatch(reloadAddresses());
  };
