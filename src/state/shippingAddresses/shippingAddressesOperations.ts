import type { AddressRequest } from '@/domain/addresses';
import type { CustomerAddress } from '@/domain/customer';
import { deleteAddress } from '@/services/accountService';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { reloadAddresses, saveAddress } from './ownAddresses';
import { runChange } from './runChange';
import * as slice from './shippingAddressesSlice';

export const getPostalCodeDataForShippingAddresses = () =>
  runChange({
    loading: slice.profileShippingAddressesLoading,
    success: slice.profileShippingAddressesSuccess,
    failed: slice.profileShippingAddressesFailed,
    failure: 'No se pudo obtener todas las direcciones',
    change: reloadAddresses(),
  });

const saving = {
  loading: slice.profileShippingAddressesAddressLoading,
  success: slice.profileShippingAddressesAddressSuccess,
  failed: slice.profileShippingAddressesAddressFailed,
  failure: 'No se pudo agregar una nueva dirección',
};

export const addNewUserAddress = (address: AddressRequest) =>
  runChange({ ...saving, change: saveAddress(address) });

export const editUserAddress = (address: AddressRequest, addressId: CustomerAddress['id']) =>
  runChange({ ...saving, change: saveAddress(address, addressId) });

export const deleteUserAddress = (addressId: CustomerAddress['id']) =>
  runChange({
    loading: slice.profileDeleteShippingAddressesAddressLoading,
    success: slice.profileDeleteShippingAddressesAddressSuccess,
    failed: slice.profileDeleteShippingAddressesAddressFailed,
    failure: 'No se pudo eliminar la dirección',
    change: removeAddress(addressId),
  });

const removeAddress =
  (addressId: CustomerAddress['id']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await deleteAddress(selectUserCustomerId(getState()), addressId);
    await dispatch(reloadAddresses());
  };
