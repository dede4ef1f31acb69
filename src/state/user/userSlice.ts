import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { findCustomAttribute } from '@/domain/attributes';
import type { Contact, CustomerAddress, CustomerData, PersonalData } from '@/domain/customer';
import { changePersonalData, getPersonalData } from '@/domain/personalData';
import type { ContactChanges } from '@/services/contactsService';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type UserState, userInitialState } from './userInitialState';

const set = fieldSetter<UserState>();
const mark = statusMarker<UserState>();

const userSlice = createSlice({
  name: 'user',
  initialState: userInitialState,
  reducers: {
    userUpdateCustomerData: (state, { payload }: PayloadAction<Partial<CustomerData>>) => {
      state.customerData = payload;
      state.customerId = findCustomAttribute('customer_id', payload) ?? '';
      state.personalData = getPersonalData(payload);
      state.sociaStoreId = findCustomAttribute('custom_store_id', payload);
    },
    userUpdateIsSocia: (state, { payload }: PayloadAction<boolean>) => {
      state.isSocia = payload;
      if (payload) return;
      state.wasCustomer = true;
      // It hides prices, and only members have its switch.
      state.clientMode = false;
    },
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
    updateEarningMargins: set('earningsMargin'),
    setSelectedStore: (state, { payload }: PayloadAction<number | undefined>) => {
      state.selectedStore = payload;
      state.setStoreRequired = false;
    },
    updateSetStoreRequired: set('setStoreRequired'),
    updateCMToken: set('cmToken'),
    updateClientMode: set('clientMode'),
    updateTutorialsEnabled: set('tutorialsEnabled'),
    setAskUserLocation: set('askUserLocation'),
    setAppClosed: set('appIsClosed'),
    setUserGeolocationCoords: set('userGeolocationCoords'),
    setAffiliationInfo: set('affiliationInformation'),
    setSizebaySessionId: set('sizebaySessionId'),

    setUserContacts: set('contacts'),
    /** Clients who couldn't be read yet aren't only the new one. */
    contactAdded: ({ contacts, contactsStatus }, { payload }: PayloadAction<Contact>) => {
      const isKnown = contacts.some(({ contact_id }) => contact_id === payload.contact_id);
      const areRead = contacts.length > 0 || contactsStatus === Status.SUCCESS;
      if (areRead && !isKnown) contacts.push(payload);
    },
    contactChanged: ({ contacts }, { payload }: PayloadAction<ContactChanges>) => {
      const client = contacts.find(({ contact_id }) => contact_id === payload.contact_id);
      if (client) Object.assign(client, payload);
    },
    removeContactAddress: (
      { contacts },
      { payload }: PayloadAction<CustomerAddress['address_id']>,
    ) => {
      for (const contact of contacts) {
        contact.addresses = contact.addresses?.filter(({ address_id }) => address_id !== payload);
      }
    },
    fetchContactsStatusLoading: mark('contactsStatus', Status.LOADING),
    fetchContactsStatusSuccess: mark('contactsStatus', Status.SUCCESS),
    fetchContactsStatusFailed: mark('contactsStatus', Status.FAILED),

    userResetState: () => userInitialState,
  },
});

export const userReducer = userSlice.reducer;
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
  setAskUserLocation,
  setAppClosed,
  setUserGeolocationCoords,
  setAffiliationInfo,
  setSizebaySessionId,
  setUserContacts,
  contactAdded,
  contactChanged,
  removeContactAddress,
  fetchContactsStatusLoading,
  fetchContactsStatusSuccess,
  fetchContactsStatusFailed,
  userResetState,
} = userSlice.actions;
