import type { CustomerAddress } from '@/domain/customer';
import { getFormAddressFromCustomerAddress } from '@/domain/deliveryAddresses';
import type { AddressValues } from './AddressForm';

/** What the form starts with for an address that is there already. */
export const toAddressValues = (address: CustomerAddress): Partial<AddressValues> => {
  const { state, municipality, colony, ...values } = getFormAddressFromCustomerAddress(address);
  return { ...values, state: state.name, municipality: municipality.name, colony: colony.name };
};
