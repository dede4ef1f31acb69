import type { AddressRequest } from '@/domain/addresses';
import type { CustomerAddress } from '@/domain/customer';
import { isSamePlace, isSavedAs } from '@/domain/deliveryAddresses';
import { addNewAddress, deleteAddress, editAddress } from '@/services/accountService';
import { getCustomerAddresses } from '@/services/authenticationService';
import { getEstimates } from '@/services/productService';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { type ChangeReport, change, load, type Outcome } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { saveUserState } from '@/state/user/saveUserState';
import {
  selectAddressDefault,
  selectUserAddresses,
  selectUserCustomerId,
} from '@/state/user/userSelectors';
import { userUpdateAddresses, userUpdateEstimates } from '@/state/user/userSlice';
import { latestOfCustomer } from '@/utils/lateAnswers';
import {
  profileShippingAddressesFailed,
  profileShippingAddressesLoading,
  profileShippingAddressesSuccess,
} from './shippingAddressesSlice';

/** Her address book: what she changes in it is sent in the order in which she changed it. */
export const ADDRESSES = 'addresses';
const reads = latestOfCustomer();

const readAddresses = async (): Promise<CustomerAddress[]> => {
  const addresses = await getCustomerAddresses();
  if (!addresses) throw new Error('No Address');
  return addresses;
};

/** Brings the customer's addresses as the backend has them, with all that she has changed. */
export const reloadAddresses = () =>
  load(reads, {
    record: ADDRESSES,
    begin: profileShippingAddressesLoading,
    read: readAddresses,
    done: (addresses) => async (dispatch) => {
      dispatch(userUpdateAddresses(addresses));
      dispatch(profileShippingAddressesSuccess());
      await dispatch(saveUserState());
    },
    fail: profileShippingAddressesFailed,
    failure: 'No se pudo obtener todas las direcciones',
  });

/** Whoever waits for the change sees it, unless the reload fails: it is made all the same. */
const thenReload =
  (operation: AppThunk<Promise<Outcome<boolean>>>): AppThunk<Promise<Outcome<boolean>>> =>
  async (dispatch) => {
    const outcome = await dispatch(operation);
    if (outcome.how === 'done') await dispatch(reloadAddresses());
    return outcome;
  };

/** Nobody knows whether the last new address was saved: before another is sent, it is looked for. */
let isUnsettled = false;

/** Adds an address or, with an id, changes that one. Its phone number is the form's ten digits. */
export const saveAddress = (
  address: AddressRequest,
  addressId: CustomerAddress['id'] | undefined,
  { done, ...report }: ChangeReport,
): AppThunk<Promise<Outcome<boolean>>> => {
  const request = { ...address, mobile_telephone: `52${address.mobile_telephone}` };
  const isNew = addressId === undefined;
  const findSaved = async () =>
    (await readAddresses()).some(
      (saved) => (isNew || saved.id === addressId) && isSavedAs(request, saved),
    ) || undefined;
  const saving = change<boolean>({
    ...report,
    record: ADDRESSES,
    send: async (state) => {
      const customerId = selectUserCustomerId(state);
      if (!isNew) await editAddress(request, customerId, addressId);
      else if (!isUnsettled || !(await findSaved())) await addNewAddress(request, customerId);
      return true;
    },
    lookUp: findSaved,
    done: () => async (dispatch, getState) => {
      if (address.default_shipping) {
        // Whoever has moved doesn't want her open bag sent to where she lived.
        if (selectAddressDefault(getState())?.id !== addressId) {
          dispatch(choseInCheckout({ ownAddressId: undefined }));
        }
        // The address is saved, whatever becomes of this.
        const estimate = await getEstimates(address.zip_code).catch(() => undefined);
        dispatch(userUpdateEstimates(estimate));
      }
      dispatch(done());
    },
  });
  return async (dispatch, getState) => {
    const known = selectUserAddresses(getState()).map(({ id }) => id);
    const outcome = await dispatch(thenReload(saving));
    if (!isNew) return outcome;
    isUnsettled = outcome.how === 'unknown';
    // Where a connection breaks off, browsers and phones send a request again by themselves.
    const twins = selectUserAddresses(getState()).filter(
      (saved) => !known.includes(saved.id) && isSamePlace(request, saved),
    );
    const spare = twins.find((saved) => !isSavedAs(request, saved)) ?? twins[1];
    if (outcome.how === 'done' && twins.length > 1 && spare)
      await dispatch(removeAddress(spare.id));
    return outcome;
  };
};

export const removeAddress = (addressId: CustomerAddress['id'], report?: ChangeReport) =>
  thenReload(
    change<boolean>({
      ...report,
      record: ADDRESSES,
      send: async (state) => {
        await deleteAddress(selectUserCustomerId(state), addressId);
        return true;
      },
      lookUp: async () => (await readAddresses()).every(({ id }) => id !== addressId) || undefined,
    }),
  );
