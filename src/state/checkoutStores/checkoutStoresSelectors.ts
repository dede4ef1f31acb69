import { tellRecipient } from '@/domain/deliveryAddresses';
import { DELIVERY_METHOD } from '@/domain/deliveryMethods';
import { type CartPickupStore, isWithinReach } from '@/domain/pickupStores';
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
/** The store that stays chosen, whatever list comes. */
export const selectWantedStoreId = ({ checkoutChoices, checkoutStores }: RootState) =>
  checkoutChoices.storeId ?? checkoutStores.seenStoreId;
/**
 * Until she chooses another one, the first of the list, if she would go there: it is near, or her own
 * store. Her choice outlives a new list.
 */
export const selectChosenStore = (state: RootState): CartPickupStore | undefined => {
  const { storesAvailablesForCart } = state.checkoutStores;
  const storeId = selectWantedStoreId(state);
  if (storeId !== undefined) {
    return storesAvailablesForCart.find(({ store_id }) => store_id === storeId);
  }
  const [first] = storesAvailablesForCart;
  const isHers = Number(first?.store_id) === selectUserSelStore(state);
  return first && (isHers || isWithinReach(first)) ? first : undefined;
};
/** Her own store, if another one is chosen since it lacks something: it stands further down. */
export const selectOwnLackingStore = (state: RootState): CartPickupStore | undefined =>
  selectStoresAvailablesForCart(state).find(
    (store) =>
      !store.allAvailable &&
      Number(store.store_id) === selectUserSelStore(state) &&
      store !== selectChosenStore(state),
  );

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
/** The client who gets the order, if it isn't for herself. */
export const selectRecipient = ({ checkoutStores }: RootState): string | undefined => {
  const { delivery, deliverySelected, deliverToFinalCustomer } = checkoutStores;
  if (!deliverToFinalCustomer || !delivery || deliverySelected?.isPickupPoint) return undefined;
  return tellRecipient(delivery.shipping_address);
};
/** Whether the goods travel with a guide for sending them back, which the totals have to count. */
export const selectHasReturnGuide = ({ checkoutStores }: RootState): boolean =>
  checkoutStores.deliverySelected?.deliveryMethod === DELIVERY_METHOD.RETURN_DELIVERY;
