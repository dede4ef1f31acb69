import type { AddressRequest } from '@/domain/addresses';
import type { CustomerAddress } from '@/domain/customer';
import { reloadAddresses, removeAddress, saveAddress } from './ownAddresses';
import * as slice from './shippingAddressesSlice';

export const getPostalCodeDataForShippingAddresses = reloadAddresses;

const saving = {
  begin: slice.profileShippingAddressesAddressLoading,
  done: slice.profileShippingAddressesAddressSuccess,
  fail: slice.profileShippingAddressesAddressFailed,
};

export const addNewUserAddress = (address: AddressRequest) =>
  saveAddress(address, undefined, {
    ...saving,
    failure: 'No se pudo agregar una nueva dirección',
  });

export const editUserAddress = (address: AddressRequest, addressId: CustomerAddress['id']) =>
  saveAddress(address, addressId, { ...saving, failure: 'No se pudo editar la dirección' });

export const deleteUserAddress = (addressId: CustomerAddress['id']) =>
  removeAddress(addressId, {
    begin: slice.profileDeleteShippingAddressesAddressLoading,
    done: slice.profileDeleteShippingAddressesAddressSuccess,
    fail: slice.profileDeleteShippingAddressesAddressFailed,
    failure: 'No se pudo eliminar la dirección',
  });
