import { MAX_ZIP_CODE_LENGTH } from '@/config/constants';
import { validateZipCode } from '@/services/affiliationService';
import { explainFailure } from '@/services/connection';
import { getEstimates } from '@/services/productService';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { addressValidators } from '@/utils/validationRules';
import {
  validateZipCodeFailed,
  validateZipCodeInProgress,
  validateZipCodeSuccess,
} from './addressSlice';

const checks = latest();

/** Looks a postal code up and, where that matters, asks whether a delivery reaches it. */
export const validateZipCodeThunk =
  (zipCode: string, checkEstimates = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLatest = checks.begin();
    if (zipCode.length !== MAX_ZIP_CODE_LENGTH) {
      dispatch(validateZipCodeFailed(addressValidators.zipCode.minLength.message));
      return;
    }
    dispatch(validateZipCodeInProgress());
    // A form that was closed meanwhile has put the state back.
    const isAwaited = () => isLatest() && getState().address.zipCodeStatus === Status.LOADING;
    try {
      const address = await validateZipCode(zipCode);
      const isServed = !checkEstimates || Boolean((await getEstimates(zipCode))?.id);
      if (!isAwaited()) return;
      dispatch(isServed ? validateZipCodeSuccess(address) : validateZipCodeFailed(NOT_SERVED));
    } catch (error) {
      if (isAwaited()) dispatch(validateZipCodeFailed(explainFailure(error)));
    }
  };

const NOT_SERVED =
  'Desafortunadamente, no entregamos a este código postal. Prueba con otro código postal.';
