import type { CustomerAddress } from '@/domain/customer';
import type { AddressPlace } from '@/domain/deliveryAddresses';
import { validateUserAddress } from '@/services/customerService';
import { statusOf } from '@/services/request';
import type { AppThunk } from '@/state/store';
import { logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';
import { selectCache } from './cacheSelectors';
import { setItem } from './cacheSlice';

/** Finds out where each postal code lies. */
export const validateZipCodeAddresses =
  (postcodes: CustomerAddress['postcode'][]): AppThunk<Promise<AddressPlace[]>> =>
  (dispatch) =>
    Promise.all(postcodes.map((postcode) => dispatch(findPlace(postcode))));

const findPlace =
  (postcode: string): AppThunk<Promise<AddressPlace>> =>
  async (dispatch) => {
    try {
      const place = await dispatch(lookUpPostalCode(postcode));
      if (!place) throw new Error('Nobody knows this postal code');
      return place;
    } catch (error) {
      logWarning({
        messsage: `Error validating cached zipcode: ${error}`,
        status: statusOf(error),
        step: CHECKOUT.VALIDATE_CACHED_ZIPCODE,
        zipcode: postcode,
      });
      return undefined;
    }
  };

type PlaceAnswer = Promise<AddressPlace | null>;
const onTheirWay = new Map<string, PlaceAnswer>();

/**
 * Asks for a postal code once while the app runs. One that nobody knows is null; one that could not
 * be asked for fails, and is asked for again the next time.
 */
export const lookUpPostalCode =
  (postcode: string): AppThunk<PlaceAnswer> =>
  async (dispatch, getState) => {
    const known = selectCache(getState()).get(postcode);
    if (typeof known === 'object') return known;
    const ask = async () => {
      const record = await validateUserAddress({ postal_code: postcode });
      if (!record) return null;
      const place = { ...record, postcode };
      dispatch(setItem({ key: postcode, value: place }));
      return place;
    };
    const answer = onTheirWay.get(postcode) ?? ask().finally(() => onTheirWay.delete(postcode));
    onTheirWay.set(postcode, answer);
    return answer;
  };
