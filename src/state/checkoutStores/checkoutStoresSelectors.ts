import { DELIVERY_METHOD } from '@/domain/deliveryMethods';
import type { CartPickupStore } from '@/domain/pickupStores';
import type { RootState } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';

export const selectCheckoutStateStatus = ({ checkoutStores }: RootState) => checkoutStores.status;
export const selectStoresAvailablesForCart = ({ checkoutStores }: RootState) =>
  checkoutStores.storesAvailablesForCart;
export const selectStoreById =
  (id: string) =>
  ({ checkoutStores }: RootState) =>
    checkoutStores.storesAvailablesForCart.find(({ store_id }) => store_id === id);
/**
 * Until she chooses another one, the first of the list, if that was made for her: around her position or,
 * while nobody knows it, with her own store in front. Her choice outlives a new list.
 */
export const selectChosenStore = (state: RootState): CartPickupStore | undefined => {
  const { chosenStoreId, storesAvailablesForCart } = state.checkoutStores;
  if (chosenStoreId !== undefined) {
    return storesAvailablesForCart.find(({ store_id }) => store_id === chosenStoreId);
  }
  const [first] = storesAvailablesForCart;
  const isNear = first?.distance !== undefined;
  return isNear || Number(first?.store_id) === selectUserSelStore(state) ? first : undefined;
};

export const selectShippingInfoLoading = ({ checkoutStores }: RootState) =>
  checkoutStores.sendShippingInformationStatus === Status.LOADING;

export const selectStoreSchedules = ({ checkoutStores }: RootState) =>
  checkoutStores.schedulesForStore;
export const selectStoreSchedulesStatus = ({ checkoutStores }: RootState) =>
  checkoutStores.schedulesStatus;

export const selectEstimatesForAddresses = ({ checkoutStores }: RootState) =>
  checkoutStores.estimates;
export const selectEstimateForPickitPoint = ({ checkoutStores }: RootState) =>
  checkoutStores.pickitPointEstimate;

export const selectCheckoutType = ({ checkoutStores }: RootState) => checkoutStores.checkoutType;
export const selectDeliverySelected = ({ checkoutStores }: RootState) =>
  checkoutStores.deliverySelected;
export const selectSchedulesSelected = ({ checkoutStores }: RootState) =>
  checkoutStores.scheduleSelected;
/** Whether the goods travel with a guide for sending them back, which the totals have to count. */
export const selectHasReturnGuide = ({ checkoutStores }: RootState): boolean =>
  checkoutStores.deliverySelected?.deliveryMethod === DELIVERY_METHOD.RETURN_DELIVERY;
