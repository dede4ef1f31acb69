import type { AddressRequest } from '@/domain/addresses';
import type { CustomerAddress } from '@/domain/customer';
import { explainFailure } from '@/services/connection';
import { statusOf } from '@/services/request';
import { addressFailed, addressInProgress, addressSuccess } from '@/state/address/addressSlice';
import { saveAddress } from '@/state/shippingAddresses/ownAddresses';
import { logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';

// Addresses are saved as in the profile; the checkout has words and a log of its own.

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

const saveForCheckout = (
  address: AddressRequest,
  addressId: CustomerAddress['id'] | undefined,
  log: { messsage: string; step: string },
) =>
  saveAddress(address, addressId, {
    begin: addressInProgress,
    done: addressSuccess,
    fail: (error) => {
      const messsage = `${log.messsage}${error}`;
      logWarning({ ...log, messsage, status: statusOf(error), address, addressId });
      return addressFailed(explainFailure(error));
    },
    success: addressId === undefined ? undefined : '¡Se modificó la dirección correctamente!',
    failure: 'No se pudo agregar o editar la dirección',
  });
