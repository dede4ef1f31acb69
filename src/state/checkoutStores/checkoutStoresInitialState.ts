import type { MagentoShippingAddress } from '@/domain/addresses';
import type { CustomerAddress } from '@/domain/customer';
import type { DeliveryEstimate } from '@/domain/delivery';
import type { AddressEstimate } from '@/domain/deliveryAddresses';
import type { CheckoutType, SelectedDelivery, SelectedPickupStore } from '@/domain/deliveryMethods';
import type { OrderDeliveryInfo } from '@/domain/orderDocument';
import type { ScheduleSlot } from '@/domain/orderSchedule';
import type { CartPickupStore } from '@/domain/pickupStores';
import { Status } from '@/utils/status';

/** Where the bag goes, as she submitted it. It is there as a whole, or not at all. */
export interface SubmittedDelivery {
  checkoutType: CheckoutType | '';
  /** For an order that is brought to her. */
  deliverySelected: SelectedDelivery | null;
  /** For an order that she collects. */
  scheduleSelected: SelectedPickupStore | null;
  /** As the order names it. */
  delivery: OrderDeliveryInfo | null;
  /** The goods go to a client of the member, or to a pickup point. */
  deliverToFinalCustomer: boolean;
}

export const nothingSubmitted: SubmittedDelivery = {
  checkoutType: '',
  deliverySelected: null,
  scheduleSelected: null,
  delivery: null,
  deliverToFinalCustomer: false,
};

/** Where the bag goes, with what she chooses it from. */
export interface CheckoutStoresState extends SubmittedDelivery {
  /** Of the search for stores that have the bag. */
  status: Status;
  schedulesStatus: Status;
  storesAvailablesForCart: CartPickupStore[];
  /** The one that was chosen for her, as she has seen. It becomes her own choice once she goes on with it. */
  seenStoreId?: CartPickupStore['store_id'];
  schedulesForStore: ScheduleSlot[];
  schedulesError: string | null;
  /** How long a delivery takes to each postal code that was asked for. */
  estimates: Partial<Record<CustomerAddress['postcode'], AddressEstimate>>;
  pickitPointEstimate: DeliveryEstimate | null;
  sendShippingInformationStatus: Status;
  sendShippingInformationError: string | null;
  /** The buyer's address as the cart was told it last. */
  magentoShippingData: MagentoShippingAddress | null;
  /** Where the goods go. */
  magentoDestination: MagentoShippingAddress | null;
}

export const checkoutStoresInitialState: CheckoutStoresState = {
  ...nothingSubmitted,
  status: Status.LOADING,
  schedulesStatus: Status.LOADING,
  storesAvailablesForCart: [],
  schedulesForStore: [],
  schedulesError: null,
  estimates: {},
  pickitPointEstimate: null,
  sendShippingInformationStatus: Status.IDLE,
  sendShippingInformationError: null,
  magentoShippingData: null,
  magentoDestination: null,
};
