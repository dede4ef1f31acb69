import type { AddressPlace } from '@/domain/deliveryAddresses';
import { validateZipCode } from '@/services/affiliationService';
import { checkoutStoresUpdateZipCodeData } from '@/state/checkoutStores/checkoutStoresSlice';
import type { AppThunk } from '@/state/store';
import { selectContactAddresses, selectUserAddresses } from '@/state/user/userSelectors';
import { askOncePerKey } from '@/utils/askOncePerKey';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';
import { selectCache } from './cacheSelectors';
import { setItem } from './cacheSlice';

const runs = latestOfCustomer();

/** Finds out where each address lies: first the customer's own, then her clients'. */
export const validateZipCodeAddresses =
  (): AppThunk<Promise<AddressPlace[]>> => async (dispatch, getState) => {
    const isAwaited = runs.begin();
    const addresses = [...selectUserAddresses(getState()), ...selectContactAddresses(getState())];
    const places = await askOncePerKey(
      addresses.map(({ postcode }) => postcode),
      (postcode) => dispatch(findPlace(postcode)),
    );
    if (isAwaited()) dispatch(checkoutStoresUpdateZipCodeData(places));
    return places;
  };

/** Asks for a postal code once while the app runs; one that could not be found is asked for again. */
const findPlace =
  (postcode: string): AppThunk<Promise<AddressPlace>> =>
  async (dispatch, getState) => {
    const known = selectCache(getState()).get(postcode);
    if (typeof known === 'object') return known;
    try {
      const place = { ...(await validateZipCode(postcode)), postcode };
      dispatch(setItem({ key: postcode, value: place }));
      return place;
    } catch (error) {
      logWarning({
        messsage: `Error validating cached zipcode: ${error}`,
        step: CHECKOUT.VALIDATE_CACHED_ZIPCODE,
        zipcode: postcode,
      });
      return undefined;
    }
  };
