import type { CustomerAddress } from '@/domain/customer';
import type { AddressEstimate } from '@/domain/deliveryAddresses';
import { findPickupStores } from '@/domain/pickupStores';
import { type DevicePosition, getPickupStock } from '@/services/bagAvailability';
import { explainFailure } from '@/services/connection';
import { getSchedules } from '@/services/paymentsService';
import { getEstimates, getStores } from '@/services/productService';
import { validateZipCodeAddresses } from '@/state/cache/cacheOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import { addHeldStock } from '@/state/order/orderStock';
import type { AppThunk } from '@/state/store';
import { selectContactAddresses, selectUserAddresses } from '@/state/user/userSelectors';
import { askOncePerKey } from '@/utils/askOncePerKey';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';
import { showToastError } from '@/utils/toast';
import {
  checkoutStoreScheduleFailed,
  checkoutStoreScheduleSuccess,
  checkoutStoresFailed,
  checkoutStoresSuccess,
  checkoutStoresUpdateAddressesEstimates,
  checkoutStoresUpdateSchedulesForStore,
  checkoutStoresUpdateStoresAvailablesForCart,
  checkoutUpdateContactAddressesEstimates,
  checkoutUpdatePickitPointEstimate,
} from './checkoutStoresSlice';

const storeSearches = latestOfCustomer();
const scheduleRequests = latestOfCustomer();
const ownEstimates = latestOfCustomer();
const contactEstimates = latestOfCustomer();
const pointEstimates = latestOfCustomer();

/** Finds the stores around the customer in which her bag can be collected. */
export const getNearbyStoresForCart =
  (position: DevicePosition): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = storeSearches.begin();
    const lines = selectCart(getState()).items;
    if (!lines) {
      dispatch(checkoutStoresFailed());
      showToastError('Carrito vacío!');
      return;
    }
    try {
      const [stores, shown] = await Promise.all([
        getStores(),
        Promise.all(
          lines.map(async (line) => ({ line, inventory: await getPickupStock(line, position) })),
        ),
      ]);
      const stock = await dispatch(addHeldStock(shown));
      if (!isAwaited()) return;
      dispatch(checkoutStoresUpdateStoresAvailablesForCart(findPickupStores(stock, stores)));
      dispatch(checkoutStoresSuccess());
    } catch (error) {
      logWarning({
        messsage: `Error getting nearby stores for cart: ${error}`,
        step: CHECKOUT.GET_CART_NEARBY_STORES,
      });
      if (!isAwaited()) return;
      dispatch(checkoutStoresFailed());
      showToastError();
    }
  };

/** Finds out when a store can hand an order over. */
export const getStoreSchedules =
  (storeId: number | string, orderId: number | string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isAwaited = scheduleRequests.begin();
    try {
      const slots = await getSchedules(String(storeId), orderId);
      if (!isAwaited()) return;
      dispatch(checkoutStoresUpdateSchedulesForStore(slots));
      dispatch(checkoutStoreScheduleSuccess());
    } catch (error) {
      logWarning({
        messsage: `Error getting store schedules: ${error}`,
        step: CHECKOUT.GET_STORE_SCHEDULES,
        ...{ storeId, orderId },
      });
      if (isAwaited()) dispatch(checkoutStoreScheduleFailed(explainFailure(error)));
    }
  };

/** Finds out where the addresses of the customer and of her clients lie. */
export const getPostalCodeDataForAddresses = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(validateZipCodeAddresses());
};

/** How long a delivery takes to each address of the customer, and to those of her clients. */
export const getEstimatesForAddresses = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.all([
    dispatch(getEstimatesForOwnAddresses()),
    dispatch(getEstimatesForContactAddresses()),
  ]);
};

export const getEstimatesForOwnAddresses =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const isAwaited = ownEstimates.begin();
    const estimates = await estimateAll(selectUserAddresses(getState()));
    if (isAwaited()) dispatch(checkoutStoresUpdateAddressesEstimates(estimates));
  };

export const getEstimatesForContactAddresses =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const isAwaited = contactEstimates.begin();
    const estimates = await estimateAll(selectContactAddresses(getState()));
    if (isAwaited()) dispatch(checkoutUpdateContactAddressesEstimates(estimates));
  };

/** An address of which nothing could be learnt doesn't keep the others waiting. */
const estimateAll = (addresses: CustomerAddress[]): Promise<AddressEstimate[]> =>
  askOncePerKey(
    addresses.map(({ postcode }) => postcode),
    (postcode) => getEstimates(postcode).catch((): AddressEstimate => ({})),
  );

/** The same for the pickup point that was chosen. */
export const getEstimateForPickitPoint =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const isAwaited = pointEstimates.begin();
    const postcode = getState().cart.pickitData.point?.postalCode;
    // Without one the step shows the usual time, and not that of the point chosen before.
    const estimate = postcode && (await getEstimates(String(postcode)).catch(() => null));
    if (isAwaited()) dispatch(checkoutUpdatePickitPointEstimate(estimate || null));
  };
