import { services } from '@/config/buildSettings';
import type { AddressFormData } from '@/domain/addresses';
import type { NewCustomer } from '@/domain/onboarding';
import { createCustomer, validateZipCode } from '@/services/affiliationService';
import { isCurrentPassword } from '@/services/authenticationService';
import { explainFailure, TRY_LATER_MESSAGE } from '@/services/connection';
import { pollingChecker } from '@/services/polling';
import { isMissing, RefusedRequest } from '@/services/request';
import { affiliateStandby } from '@/state/affiliate/affiliateSlice';
import { change, load } from '@/state/operations';
import { resetOTPState } from '@/state/otp/otpSlice';
import type { AppThunk } from '@/state/store';
import { logAnalyticsSignUp } from '@/utils/analytics';
import { CrashReporter } from '@/utils/crashReporter';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { showToast } from '@/utils/toast';
import {
  addressFailed,
  addressInProgress,
  addressSuccess,
  addressUpdateFormData,
  validateZipCodeFailed,
  validateZipCodeInProgress,
  validateZipCodeSuccess,
} from './addressOnboardingSlice';

const lookUps = latestOfCustomer();

/** Looks up where a postal code lies. */
export const validateZipCodeThunk = (zipCode: string) =>
  load(lookUps, {
    begin: () => {
      void CrashReporter.errorLog({ zipCode }, 'validateZipCodeThunk');
      return validateZipCodeInProgress();
    },
    read: () => validateZipCode(zipCode),
    done: validateZipCodeSuccess,
    fail: (error) => {
      CrashReporter.recordError('validateZipCodeThunk', error);
      showToast({
        type: 'info',
        text1: isMissing(error) ? NOT_SERVED : explainFailure(error, TRY_LATER_MESSAGE),
      });
      return validateZipCodeFailed();
    },
  });

const NOT_SERVED =
  'Desafortunadamente, no tenemos envíos a este código postal por ahora. Por favor pruebe uno diferente';

/** Keeps the address that she has confirmed. */
export const addressUpdateCustomFormData =
  (address: AddressFormData): AppThunk =>
  (dispatch) => {
    dispatch(addressUpdateFormData(address));
    dispatch(addressSuccess());
  };

/** Whether the account was made now, or the address had one: hers, if her password opens it. */
type Created = 'created' | 'exists';

/**
 * Creates an account. Where `skipPolling` doesn't say otherwise, it waits some seconds until the
 * backend knows the new e-mail address; the account exists also when that takes longer.
 */
export const createCustomerThunk = (customer: NewCustomer, skipPolling = false) =>
  change<Created>({
    record: 'sign-up',
    begin: addressInProgress,
    send: async () => {
      try {
        await createCustomer(customer);
      } catch (error) {
        if (error instanceof RefusedRequest && error.status === 409) return 'exists';
        throw error;
      }
      if (!skipPolling) await isRegistered(customer.email, 10).catch(() => false);
      return 'created';
    },
    lookUp: async () => ((await isRegistered(customer.email, 3)) ? 'created' : undefined),
    isRepeatable: true,
    done: () => (dispatch) => {
      dispatch(addressSuccess());
      dispatch(affiliateStandby());
      dispatch(resetOTPState());
      const user_id = customer.email;
      logAnalyticsSignUp({ method: 'email', type_user: 'no_socio', user_id });
    },
    fail: (error) => {
      CrashReporter.recordError('createCustomerThunk', error);
      return addressFailed();
    },
    failure: 'No se pudo crear el usuario, vuelva a intentarlo',
  });

/** An address that somebody has answers with 204, a free one with 404. */
const isRegistered = async (email: string, maxAttempts: number): Promise<boolean> => {
  let isFree = false;
  await pollingChecker({
    url: `${services.url}/v1/customers/email`,
    method: 'POST',
    body: email.toLowerCase(),
    maxAttempts,
    validate: ({ status }) => {
      isFree = status === 404;
      return status === 204;
    },
  }).catch((error) => {
    if (!isFree) throw error;
  });
  return !isFree;
};

/** Whether an account that exists already is the one that she has just asked for. */
export const isOwnAccount = ({ email, password }: NewCustomer): Promise<boolean> =>
  isCurrentPassword({ emailOrId: email, password }).catch(() => false);
