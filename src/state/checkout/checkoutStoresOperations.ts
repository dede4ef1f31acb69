import type { CustomerAddress } from '@/domain/customer';
import { type AddressEstimate, isEstimated } from '@/domain/deliveryAddresses';
import { findPickupStores, putOwnStoreFirst } from '@/domain/pickupStores';
import { type DevicePosition, getPickupStock } from '@/services/bagAvailability';
import { explainFailure } from '@/services/connection';
import { getSchedules } from '@/services/paymentsService';
import { getEstimates, getStores } from '@/services/productService';
import { statusOf } from '@/services/request';
import { selectCart } from '@/state/cart/cartSelectors';
import { selectEstimatesForAddresses } from '@/state/checkoutStores/checkoutStoresSelectors';
import {
  checkoutStoreScheduleFailed,
  checkoutStoreScheduleLoading,
  checkoutStoreScheduleSuccess,
  checkoutStoresFailed,
  checkoutStoresSuccess,
  checkoutStoresUpdateAddressesEstimates,
  checkoutStoresUpdateSchedulesForStore,
  checkoutStoresUpdateStoresAvailablesForCart,
  checkoutUpdatePickitPointEstimate,
} from '@/state/checkoutStores/checkoutStoresSlice';
import { load, type Outcome } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';
import { UNEXPLAINED_FAILURE } from '@/utils/toast';
import { addHeldStock } from './orderStock';
import { latestOfVisit } from './visitWatch';

const storeSearches = latestOfVisit();
const scheduleRequests = latestOfCustomer();
const pointEstimates = latestOfVisit();

/** Finds the stores around the customer in which her bag can be collected. */
export const getNearbyStoresForCart =
  (position: DevicePosition): AppThunk<Promise<Outcome>> =>
  (dispatch) =>
    dispatch(
      load(storeSearches, {
        read: async (state) => {
          const lines = selectCart(state).items;
          const [stores, shown] = await Promise.all([
            getStores(),
            Promise.all(
              lines.map(async (line) => ({
                line,
                inventory: await getPickupStock(line, position),
              })),
            ),
          ]);
          const found = findPickupStores(
            await dispatch(addHeldStock(shown)),
            stores,
            position.loaded,
          );
          return putOwnStoreFirst(found, position.loaded, selectUserSelStore(state));
        },
        done: (stores) => (dispatch) => {
          dispatch(checkoutStoresUpdateStoresAvailablesForCart(stores));
          dispatch(checkoutStoresSuccess());
        },
        fail: (error) => (dispatch) => {
          logWarning({
            messsage: `Error getting nearby stores for cart: ${error}`,
            status: statusOf(error),
            step: CHECKOUT.GET_CART_NEARBY_STORES,
          });
          dispatch(checkoutStoresFailed());
        },
        failure: UNEXPLAINED_FAILURE,
      }),
    );

/** Finds out when a store can hand an order over. */
export const getStoreSchedules = (storeId: number | string, orderId: number | string) =>
  load(scheduleRequests, {
    begin: checkoutStoreScheduleLoading,
    read: () => getSchedules(String(storeId), orderId),
    done: (slots) => (dispatch) => {
      dispatch(checkoutStoresUpdateSchedulesForStore(slots));
      dispatch(checkoutStoreScheduleSuccess());
    },
    fail: (error) => {
      logWarning({
        messsage: `Error getting store schedules: ${error}`,
        status: statusOf(error),
        step: CHECKOUT.GET_STORE_SCHEDULES,
        ...{ storeId, orderId },
      });
      return checkoutStoreScheduleFailed(explainFailure(error));
    },
  });

const onTheirWay = new Map<string, Promise<AddressEstimate>>();

/** An answer that is lost keeps nobody waiting, and is asked for again. */
const estimate = (postcode: CustomerAddress['postcode']): Promise<AddressEstimate> => {
  const ask = async (): Promise<AddressEstimate> => {
    try {
      const found = await getEstimates(postcode);
      // An empty one says that nobody delivers there.
      return found && isEstimated(found) ? found : null;
    } catch (error) {
      logWarning({
        messsage: `Error getting estimates for addresses: ${error}`,
        status: statusOf(error),
        step: CHECKOUT.GET_ESTIMATES,
      });
      return {};
    }
  };
  const answer = onTheirWay.get(postcode) ?? ask().finally(() => onTheirWay.delete(postcode));
  onTheirWay.set(postcode, answer);
  return answer;
};

/** How long a delivery takes to these postal codes. What is known isn't asked again. */
export const getEstimatesForAddresses =
  (postcodes: CustomerAddress['postcode'][]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const known = selectEstimatesForAddresses(getState());
    const open = [...new Set(postcodes)].filter((postcode) => !isEstimated(known[postcode]));
    await Promise.all(
      open.map(async (postcode) => {
        const answer = await estimate(postcode);
        dispatch(checkoutStoresUpdateAddressesEstimates({ [postcode]: answer }));
      }),
    );
  };

/** How long a delivery takes to the pickup point that was chosen. */
export const getEstimateForPickitPoint =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const isAwaited = pointEstimates.begin();
    const postcode = getState().cart.pickitData.point?.postalCode;
    // Without one the step shows the usual time, and not that of the point chosen before.
    const estimate = postcode && (await getEstimates(String(postcode)).catch(() => null));
    if (isAwaited()) dispatch(checkoutUpdatePickitPointEstimate(estimate || null));
  };
