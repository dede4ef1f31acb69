import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { findCustomAttribute } from '@/domain/attributes';
import type {
  AffiliationInformation,
  Contact,
  CustomerAddress,
  CustomerData,
  PersonalData,
} from '@/domain/customer';
import type { EarningsMargin } from '@/domain/margins';
import { changePersonalData, getPersonalData } from '@/domain/personalData';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { type UserState, userInitialState } from './userInitialState';

/** Reducers that only put their payload into one field. */
const set =
  <Field extends keyof UserState>(field: Field) =>
  (state: UserState, { payload }: PayloadAction<UserState[Field]>) => {
    state[field] = payload;
  };

export const userSlice = createSlice({
  name: 'user',
  initialState: userInitialState,
  reducers: {
    userUpdateCustomerData: (state, { payload }: PayloadAction<Partial<CustomerData>>) => {
      state.customerData = payload;
      state.customerId = findCustomAttribute('customer_id', payload) ?? '';
      state.personalData = getPersonalData(payload);
      state.sociaStoreId = findCustomAttribute('custom_store_id', payload);
    },
    userUpdateIsSocia: set('isSocia'),
    setSociaStoreId: set('sociaStoreId'),
    userUpdateEstimates: set('estimates'),
    userAddAddress: ({ customerData }, { payload }: PayloadAction<CustomerAddress>) => {
      customerData.addresses = [...(customerData.addresses ?? []), payload];
    },
    userEditAddress: (
      { customerData },
      { payload }: PayloadAction<{ index: number; address: CustomerAddress }>,
    ) => {
      if (customerData.addresses?.[payload.index]) {
        customerData.addresses[payload.index] = payload.address;
      }
    },
    userUpdateAddresses: ({ customerData }, { payload }: PayloadAction<CustomerAddress[]>) => {
      customerData.addresses = payload;
    },
    /** The profile changes with them: it is what the next start reads. */
    updatePersonalData: (state, { payload }: PayloadAction<Partial<PersonalData>>) => {
      state.customerData = changePersonalData(state.customerData, payload);
      state.personalData = getPersonalData(state.customerData);
    },
    updateEarningMargins: (state, { payload }: PayloadAction<Partial<EarningsMargin>>) => {
      state.earningsMargin = payload;
    },
    setSelectedStore: set('selectedStore'),
    updateSetStoreRequired: set('setStoreRequired'),
    updateCMToken: set('cmToken'),
    updateClientMode: set('clientMode'),
    updateTutorialsEnabled: set('tutorialsEnabled'),
    setTutorialsVisible: set('showTutorialsButton'),
    setAskUserLocation: set('askUserLocation'),
    setAppClosed: set('appIsClosed'),
    setUserGeolocationCoords: set('userGeolocationCoords'),
    setAffiliationInfo: (state, { payload }: PayloadAction<AffiliationInformation>) => {
      state.affiliationInformation = payload;
    },
    setSizebaySessionId: set('sizebaySessionId'),

    setUserContacts: (state, { payload }: PayloadAction<Contact[]>) => {
      state.contacts = payload;
    },
    setUserContactsAddresses: (state, { payload }: PayloadAction<CustomerAddress[]>) => {
      state.contactsAddresses = payload;
    },
    removeContactAddress: (state, { payload }: PayloadAction<CustomerAddress['address_id']>) => {
      state.contactsAddresses = state.contactsAddresses.filter(
        ({ address_id }) => address_id !== payload,
      );
    },
    fetchContactsStatusLoading: (state) => {
      state.contactsStatus = Status.LOADING;
    },
    fetchContactsStatusSuccess: (state) => {
      state.contactsStatus = Status.SUCCESS;
    },
    fetchContactsStatusFailed: (state) => {
      state.contactsStatus = Status.FAILED;
    },

    userResetState: () => userInitialState,
  },
});

export const userReducer = joinStore('user', userSlice.reducer);
export const {
  userUpdateCustomerData,
  userUpdateIsSocia,
  setSociaStoreId,
  userUpdateEstimates,
  userAddAddress,
  userEditAddress,
  userUpdateAddresses,
  updatePersonalData,
  updateEarningMargins,
  setSelectedStore,
  updateSetStoreRequired,
  updateCMToken,
  updateClientMode,
  updateTutorialsEnabled,
  setTutorialsVisible,
  setAskUserLocation,
  setAppClosed,
  setUserGeolocationCoords,
  setAffiliationInfo,
  setSizebaySessionId,
  setUserContacts,
  setUserContactsAddresses,
  removeContactAddress,
  fetchContactsStatusLoading,
  fetchContactsStatusSuccess,
  fetchContactsStatusFailed,
  userResetState,
} = userSlice.actions;
