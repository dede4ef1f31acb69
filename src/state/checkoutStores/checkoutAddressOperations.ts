import type { AddressRequest } from '@/domain/addresses';
import type { CustomerAddress } from '@/domain/customer';
import { explainFailure } from '@/services/connection';
import { addressFailed, addressInProgress, addressSuccess } from '@/state/address/addressSlice';
import { saveAddress } from '@/state/shippingAddresses/ownAddresses';
import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';
import { showToastSuccess } from '@/utils/toast';
import { getEstimatesForOwnAddresses } from './checkoutStoresOperations';

/** The same as in the profile, and finds out at once how long a delivery to the address takes. */
export const addNewUserAddressCheckout = (address: AddressRequest) =>
  saveForCheckout(address, undefined, {
    messsage: 'Error adding new address in checkout: ',
    step: CHECKOUT.ADD_ADDRESS_CHECKOUT,
  });

export const editUserAddressCheckout = (
  address: AddressRequest,
  addressId: CustomerAddress['id'],
) =>
  saveForCheckout(address, addressId, {
    messsage: 'Error editing address in checkout: ',
    step: CHECKOUT.EDIT_ADDRESS_CHECKOUT,
  });

const saveForCheckout =
  (
    address: AddressRequest,
    addressId: CustomerAddress['id'] | undefined,
    log: { messsage: string; step: string },
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    dispatch(addressInProgress());
    try {
      await dispatch(saveAddress(address, addressId));
      if (!isSameSession()) return;
      await dispatch(getEstimatesForOwnAddresses());
      if (!isSameSession()) return;
      if (addressId !== undefined) showToastSuccess('¡Se modificó la dirección correctamente!');
      dispatch(addressSuccess());
    } catch (error) {
      logWarning({ ...log, messsage: `${log.messsage}${error}`, address, addressId });
      if (isSameSession()) dispatch(addressFailed(explainFailure(error)));
    }
  };
