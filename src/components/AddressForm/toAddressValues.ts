import type { AddressFormData, AddressValues } from '@/domain/addresses';

/** What the form starts with for an address that is there already. */
export const toAddressValues = ({
  state,
  municipality,
  colony,
  ...values
}: AddressFormData): Partial<AddressValues> => ({
  ...values,
  state: state.name,
  municipality: municipality.name,
  colony: colony?.name,
});
