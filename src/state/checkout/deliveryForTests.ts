import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import { selectStoresAvailablesForCart } from '@/state/checkoutStores/checkoutStoresSelectors';
import { stateStore } from '@/state/store';
import { selectUserAddresses } from '@/state/user/userSelectors';
import { getNearbyStoresForCart } from './checkoutStoresOperations';
import { submitHomeDelivery, submitStorePickup } from './chooseDelivery';

const { dispatch, getState } = stateStore;

/** To her first address, unless the choice says otherwise. */
export const sendHome = (choice: Partial<Parameters<typeof submitHomeDelivery>[0]> = {}) =>
  submitHomeDelivery({
    type: DELIVERY_TYPE.SOCIA_ADDRESS,
    addressId: selectUserAddresses(getState())[0]?.id ?? '',
    estimate: { minimumDays: 2, maximumDays: 4 },
    hasReturnGuide: false,
    ...choice,
  });

/** In the store that is offered to her first. */
export const collect = async () => {
  const position = { loaded: false, latitude: 0, longitude: 0 };
  await dispatch(getNearbyStoresForCart(position));
  const [store] = selectStoresAvailablesForCart(getState());
  if (!store) throw new Error('No store has the bag');
  return submitStorePickup(store);
};
