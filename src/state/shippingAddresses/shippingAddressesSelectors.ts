import type { RootState } from '@/state/store';

export const selectProfileShippingAddressesStatus = ({ shippingAddresses }: RootState) =>
  shippingAddresses.status;
export const selectProfileShippingAddressesAdressStatus = ({ shippingAddresses }: RootState) =>
  shippingAddresses.addressStatus;
export const selectProfileDeleteShippingAddressesAdressStatus = ({
  shippingAddresses,
}: RootState) => shippingAddresses.deleteAddressStatus;
export const selectAddContactAddressStatus = ({ shippingAddresses }: RootState) =>
  shippingAddresses.contactAddressStatus;
