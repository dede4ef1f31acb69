import { Status } from '@/utils/status';

/** How far the changes of addresses have come; the addresses themselves are the user's. */
export interface ShippingAddressesState {
  /** Of loading the customer's own addresses. */
  status: Status;
  addressStatus: Status;
  deleteAddressStatus: Status;
  /** Of saving an address of one of a member's clients. */
  contactAddressStatus: Status;
}

export const shippingAddressesInitialState: ShippingAddressesState = {
  status: Status.IDLE,
  addressStatus: Status.IDLE,
  deleteAddressStatus: Status.IDLE,
  contactAddressStatus: Status.IDLE,
};
