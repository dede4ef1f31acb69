import type { MagentoShippingAddress } from '@/domain/addresses';
import type { DeliveryEstimate } from '@/domain/delivery';
import type { AddressEstimate, AddressPlace } from '@/domain/deliveryAddresses';
import type { CheckoutType, SelectedDelivery, SelectedPickupStore } from '@/domain/deliveryMethods';
import type { OrderDeliveryInfo } from '@/domain/orderDocument';
import type { ScheduleSlot } from '@/domain/orderSchedule';
import type { CartPickupStore } from '@/domain/pickupStores';
import { Status } from '@/utils/status';

/** Where the bag goes, and what the customer chooses that from. */
export interface CheckoutStoresState {
  /** Empty until the delivery step ends. */
  checkoutType: CheckoutType | '';
  /** Of the search for stores that have the bag. */
  status: Status;
  schedulesStatus: Status;
  storesAvailablesForCart: CartPickupStore[];
  /** Of the store for pickup: nothing before she chooses, null once her choice is no longer there. */
  chosenStoreId?: CartPickupStore['store_id'] | null;
  schedulesForStore: ScheduleSlot[];
  schedulesError: string | null;
  scheduleSelected: SelectedPickupStore | null;
  deliverySelected: SelectedDelivery | null;
  /** One for each address of the customer, and of her clients, in the order of the addresses. */
  addressesEstimates: AddressEstimate[];
  contactAddressesEstimates: AddressEstimate[];
  pickitPointEstimate: DeliveryEstimate | null;
  /** One for each address: first the customer's, then her clients'. */
  zipCodeData: AddressPlace[];
  /** As the order names it. */
  delivery: OrderDeliveryInfo | null;
  sendShippingInformationStatus: Status;
  sendShippingInformationError: string | null;
  /** The buyer's address as the cart was told it last. */
  magentoShippingData: MagentoShippingAddress | null;
  /** Where the goods go. */
  magentoDestination: MagentoShippingAddress | null;
}

export const checkoutStoresInitialState: CheckoutStoresState = {
  checkoutType: '',
  status: Status.LOADING,
  schedulesStatus: Status.LOADING,
  storesAvailablesForCart: [],
  chosenStoreId: undefined,
  schedulesForStore: [],
  schedulesError: null,
  scheduleSelected: null,
  deliverySelected: null,
  addressesEstimates: [],
  contactAddressesEstimates: [],
  pickitPointEstimate: null,
  zipCodeData: [],
  delivery: null,
  sendShippingInformationStatus: Status.IDLE,
  sendShippingInformationError: null,
  magentoShippingData: null,
  magentoDestination: null,
};
