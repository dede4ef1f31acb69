import { SUBSCRIPTION_REFERRAL_CODE } from '@/config/constants';
import type { AddressFormData, AddressRequest } from '@/domain/addresses';
import type { NewCustomer } from '@/domain/onboarding';
import { getCustomerAddresses } from '@/services/authenticationService';
import type { ProfileChanges } from '@/services/customerService';
import { createCustomerThunk } from '@/state/addressOnboarding/addressOnboardingOperations';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import {
  updatePasswordThunk,
  updateUserPersonalDataThunk,
} from '@/state/personalData/personalDataOperations';
import {
  addNewUserAddress,
  editUserAddress,
} from '@/state/shippingAddresses/shippingAddressesOperations';
import type { AppThunk } from '@/state/store';
import { saveUserState } from '@/state/user/saveUserState';
import { selectUserAddresses } from '@/state/user/userSelectors';
import { userUpdateAddresses } from '@/state/user/userSlice';
import { CrashReporter } from '@/utils/crashReporter';
import { watchSession } from '@/utils/lateAnswers';
import { forgetData, getData, storeRecord } from '@/utils/storage';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { giveUpSignIn, type LoginOutcome, loginThunk } from './signIn';

/** A new account may take some seconds until it can sign in, and its address a little longer. */
const FIRST_SIGN_IN_MS = 3000;
const SECOND_LOOK_MS = 1000;
const NOT_SAVED = 'No pudimos guardar tus cambios. Inténtalo de nuevo.';

type Opening =
  /** It is there, with what she has told last. */
  | 'open'
  /** Somebody else has the e-mail address. */
  | 'taken'
  /** She has been told, and can try again. */
  | 'failed';

/**
 * The account of somebody who is joining. It is made once; what she changes afterwards reaches it. Her
 * password is kept here only, and never on the device.
 */
export const newAccount = () => {
  let known: NewCustomer | undefined;
  let firstSignIn = 0;
  let isClosed = false;
  let entry: Promise<LoginOutcome> | undefined;

  const open =
    (customer: NewCustomer): AppThunk<Promise<Opening>> =>
    async (dispatch) => {
      if (known) return (await dispatch(keep(customer))) ? 'open' : 'failed';
      const referral_code = await readReferralCode();
      const outcome = await dispatch(
        createCustomerThunk({ ...customer, ...(referral_code && { referral_code }) }, true),
      );
      if (outcome.how !== 'done' || isClosed) return 'failed';
      if (outcome.answer === 'exists') return dispatch(claim(customer));
      known = customer;
      firstSignIn = Date.now() + FIRST_SIGN_IN_MS;
      showToastSuccess('Usuario creado exitosamente!');
      return 'open';
    };

  /** An earlier attempt may have made it without telling: then her password opens it. */
  const claim =
    (customer: NewCustomer): AppThunk<Promise<Opening>> =>
    async (dispatch) => {
      const outcome = await dispatch(signIn(customer));
      if (outcome === 'success') known = customer;
      else if (outcome !== 'wrongPassword' && !isClosed) showToastError(NOT_SAVED);
      return outcome === 'success' ? 'open' : outcome === 'wrongPassword' ? 'taken' : 'failed';
    };

  const signIn = ({ email, password }: NewCustomer) =>
    loginThunk({ emailOrId: email, password }, false);

  /** Answers whether she is signed in. */
  const enter = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    if (selectIsLoggedUser(getState())) return true;
    if (!known) return false;
    const customer = known;
    entry ??= wait(firstSignIn - Date.now())
      .then(() => (isClosed ? 'givenUp' : dispatch(signIn(customer))))
      .finally(() => {
        entry = undefined;
      });
    if ((await entry) !== 'success') return false;
    const hasAddress = selectUserAddresses(getState()).length > 0;
    if (customer.address && !hasAddress) await dispatch(findOrKeepAddress(customer.address));
    return true;
  };

  /** As far as her profile can save it. What was saved isn't sent again. */
  const keep =
    (customer: NewCustomer): AppThunk<Promise<boolean>> =>
    async (dispatch) => {
      const save = async (part: Partial<NewCustomer>, operation: AppThunk<Promise<boolean>>) => {
        const isChanged = JSON.stringify({ ...known, ...part }) !== JSON.stringify(known);
        if (!isChanged) return true;
        if (isClosed || !(await dispatch(operation))) return false;
        if (known) known = { ...known, ...part };
        return true;
      };
      const { password, address, email, dob, mobile_telephone } = customer;
      const { first_name, father_last_name, mother_last_name } = customer;
      const profile = { first_name, father_last_name, mother_last_name, email, dob };
      const isKept =
        (await dispatch(enter())) &&
        (await save(
          { ...profile, mobile_telephone },
          keepProfile({ ...profile, mobile_telephone }),
        )) &&
        (await save({ password }, keepPassword(known?.password ?? '', password))) &&
        (!address || (await save({ address }, keepAddress(address))));
      if (!isKept && !isClosed) showToastError(NOT_SAVED);
      return isKept;
    };

  return {
    open,
    enter,
    /** She leaves: what still runs ends. Her invitation waits for her until she has an account. */
    close: (): AppThunk => (dispatch) => {
      isClosed = true;
      if (known) void forgetData(SUBSCRIPTION_REFERRAL_CODE);
      if (entry) dispatch(giveUpSignIn());
    },
  };
};

const wait = (milliseconds: number) =>
  new Promise((resolve) => setTimeout(resolve, Math.max(0, milliseconds)));

const keepProfile =
  (changes: ProfileChanges): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    (await dispatch(updateUserPersonalDataThunk(changes))).how === 'done';

const keepPassword =
  (current_password: string, new_password: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const change = { current_password, new_password, new_password_verification: new_password };
    return (await dispatch(updatePasswordThunk(change))).how === 'done';
  };

/** The one that she signed up with. */
const keepAddress =
  (address: AddressFormData): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const [saved] = selectUserAddresses(getState());
    const request: AddressRequest = {
      ...address,
      internal_number: address.internal_number || '-',
      default_shipping: true,
      default_billing: true,
    };
    const operation = saved ? editUserAddress(request, saved.id) : addNewUserAddress(request);
    return (await dispatch(operation)).how === 'done';
  };

/** The account may have it, and not show it yet: sent at once, it would be there twice. */
const findOrKeepAddress =
  (address: AddressFormData): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    await wait(SECOND_LOOK_MS);
    const saved = await getCustomerAddresses().catch(() => null);
    if (!isSameSession()) return;
    if (!saved?.length) return dispatch(keepAddress(address));
    dispatch(userUpdateAddresses(saved));
    return dispatch(saveUserState());
  };

/** Whoever invited her is named with her account, also when that is made later. */
export const keepReferralCode = (code: string) => storeRecord(SUBSCRIPTION_REFERRAL_CODE, code);

const readReferralCode = async (): Promise<string | undefined> => {
  try {
    const code: unknown = JSON.parse((await getData(SUBSCRIPTION_REFERRAL_CODE)) ?? 'null');
    return typeof code === 'string' && code ? code : undefined;
  } catch (error) {
    // Nobody should be kept from joining by it.
    CrashReporter.logError(`Error parsing subscription referral code: ${error}`);
    return undefined;
  }
};
