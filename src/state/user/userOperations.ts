import { PLATFORM } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { toDay } from '@/domain/customer';
import { getAppVersion, getIPAddress } from '@/platform/deviceInfo';
import {
  findAffiliation,
  getUserAffiliationInformation,
  updateUserPersonalData,
} from '@/services/customerService';
import { type LocationTrackingEvent, trackLocation } from '@/services/locationTracking';
import { getEstimates } from '@/services/productService';
import { lookIfAllowed } from '@/services/request';
import { change, type Outcome } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { logInfo, logWarning } from '@/utils/logger';
import { oweReading, settleReading } from '@/utils/owedReadings';
import { getData, STORAGE_IDENTIFIERS } from '@/utils/storage';
import { saveUserState } from './saveUserState';
import { selectUserCustomerId, selectUsualPostcode } from './userSelectors';
import {
  setAffiliationInfo,
  setAppClosed,
  setSelectedStore,
  updateClientMode,
  updateTutorialsEnabled,
  userUpdateEstimates,
} from './userSlice';

const AFFILIATION_DELAY_MS = 2000;
const MINUTE_MS = 60_000;

const estimateRequests = latestOfCustomer();
const membershipRequests = latestOfCustomer();

/** Her profile is one record: what she changes is sent in the order in which she changed it. */
export const PROFILE = 'profile';

/**
 * Stays chosen, even if it can't be saved: then she hears so. Her web store offers what the saved one has,
 * so it is sent again when she comes back to the app; of that she hears nothing.
 */
export const updateSelectedStore = (
  store: number,
  isRepeated = false,
): AppThunk<Promise<Outcome<void>>> =>
  change({
    record: PROFILE,
    isTold: () => !isRepeated,
    begin: () => {
      logInfo({ message: 'Updating selected store', store });
      return setSelectedStore(store);
    },
    send: async (state) => {
      const customerId = selectUserCustomerId(state);
      if (customerId) await updateUserPersonalData(customerId, { favorite_store_id: store });
    },
    done: () => {
      // Another phone may choose the next one.
      settleReading('favorite store');
      return saveUserState();
    },
    fail: (error) => (dispatch, getState) => {
      logWarning({ message: 'Error updating selected store', error, store });
      const isSameSession = watchSession();
      oweReading('favorite store', () => {
        // By then she may have chosen another one.
        const { selectedStore } = getState().user;
        if (isSameSession() && selectedStore) {
          void dispatch(updateSelectedStore(selectedStore, true));
        }
      });
    },
    failure: 'No pudimos guardar tu tienda. Elígela de nuevo más tarde',
  });

export const saveUserClientMode =
  (clientMode: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updateClientMode(clientMode));
    await dispatch(saveUserState()).catch(() => {});
  };

/** Her own switch for the button that opens them. */
export const saveTutorialsEnabled =
  (isOn: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updateTutorialsEnabled(isOn));
    await dispatch(saveUserState()).catch(() => {});
  };

/** Asks a little later, when a sign-in has settled, and doesn't keep the caller waiting. */
export const getUserAffiliationMembershipInfoThunk =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const customerId = selectUserCustomerId(getState());
    const isAwaited = membershipRequests.begin();
    setTimeout(async () => {
      if (!isAwaited()) return;
      try {
        const information = await getUserAffiliationInformation(customerId);
        const nextStatusCheckTime =
          Date.now() + remoteConfigs.affiliationCheckIntervalFlag() * MINUTE_MS;
        const { affiliation_status } = information;
        const renewedEnd = await getData(STORAGE_IDENTIFIERS.HIDE_CINTILLO);
        if (!isAwaited()) return;
        settleReading('membership');
        const isRenewed =
          Boolean(renewedEnd) && renewedEnd === toDay(affiliation_status.affiliation_end_date);
        const display_alert =
          affiliation_status.display_alert && !isRenewed && !affiliation_status.employee;
        dispatch(
          setAffiliationInfo({
            ...information,
            affiliation_status: { ...affiliation_status, display_alert },
            nextStatusCheckTime,
          }),
        );
      } catch {
        // What is known of her membership stays.
        if (!isAwaited()) return;
        oweReading('membership', () => {
          if (isAwaited()) void dispatch(getUserAffiliationMembershipInfoThunk());
        });
      }
    }, AFFILIATION_DELAY_MS);
  };

/**
 * The day on which a customer's membership ends, or has ended; nothing where she has never been a member.
 * `instead` where the shop no longer tells. Fails when nobody knows just now.
 */
export const findMembershipEnd =
  (instead: string): AppThunk<Promise<string | undefined>> =>
  async (_dispatch, getState) => {
    const read = async () => {
      const affiliation = await findAffiliation(selectUserCustomerId(getState()));
      return affiliation?.affiliation_status?.affiliation_end_date;
    };
    return lookIfAllowed('membership end', read, instead);
  };

/** How long a delivery to her default address takes. */
export const getEstimatesThunk = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const postcode = selectUsualPostcode(getState());
  if (!postcode) return;
  const isAwaited = estimateRequests.begin();
  try {
    const estimates = await getEstimates(postcode);
    if (isAwaited()) dispatch(userUpdateEstimates(estimates));
  } catch {
    // The estimate that is known stays.
  }
};

export const trackUserLocation =
  (flow: LocationTrackingEvent['flow']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { customerId, userGeolocationCoords: position } = getState().user;
    if (flow === 'login') dispatch(setAppClosed(false));
    try {
      await trackLocation({
        customer_id: customerId,
        ...(position && { latitude: position.lat, longitude: position.long }),
        flow,
        channel: 'app',
        ip_address: await getIPAddress(),
        app_version: getAppVersion(),
        user_agent: PLATFORM,
      });
    } catch (error) {
      logWarning({ message: String(error), customerId });
    }
  };
