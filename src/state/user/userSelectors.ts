import { createSelector } from '@reduxjs/toolkit';
import { findCustomAttribute } from '@/domain/attributes';
import { toCustomerAddress } from '@/domain/contactAddresses';
import type { CustomerAddress } from '@/domain/customer';
import { formatDeliveryEstimates } from '@/domain/delivery';
import { areMarginsKnown } from '@/domain/margins';
import type { Viewer } from '@/domain/viewerPrice';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { RootState } from '@/state/store';
import { Status } from '@/utils/status';

const noAddresses: CustomerAddress[] = [];

const selectUserState = ({ user }: RootState) => user;
export const selectUserCustomerId = ({ user }: RootState) => user.customerId;
export const selectUserCustomerData = ({ user }: RootState) => user.customerData;
export const selectUserPersonalData = ({ user }: RootState) => user.personalData;
/** Where an address has no telephone, the account's does. */
export const selectUserAddresses = createSelector(
  [
    ({ user }: RootState) => user.customerData.addresses ?? noAddresses,
    ({ user }: RootState) => findCustomAttribute('mobile_telephone', user.customerData),
  ],
  (addresses, phone): CustomerAddress[] =>
    phone && addresses.some(({ telephone }) => !telephone)
      ? addresses.map((address) => (address.telephone ? address : { ...address, telephone: phone }))
      : addresses,
);
export const selectAddressDefault = (state: RootState) =>
  selectUserAddresses(state).find(({ default_shipping }) => default_shipping) ?? null;
/** Where an order is taken to go before she says so. */
export const selectUsualPostcode = (state: RootState) =>
  (selectAddressDefault(state) ?? selectUserAddresses(state)[0])?.postcode;

/** How long an order takes to her default address; for visitors, the shop's usual time. */
export const userDefaultAddressEstimatesSelector = (state: RootState) =>
  formatDeliveryEstimates({
    estimate: state.user.estimates,
    useDefault: !selectIsLoggedUser(state),
  });

export const selectUserIsSocia = ({ user }: RootState) => user.isSocia;
/**
 * She was a customer, and has become a member since. That an account is a member's from the start says
 * nothing: it may be made so before its package is paid.
 */
export const selectHasJoined = ({ user }: RootState) => user.isSocia && user.wasCustomer;
export const selectUserClientMode = ({ user }: RootState) => user.clientMode;
export const selectUserSelStore = ({ user }: RootState) => user.selectedStore;
export const selectSetStoreRequired = ({ user }: RootState) => user.setStoreRequired;
export const selectAffiliationInfo = ({ user }: RootState) => user.affiliationInformation;
export const selectAskUserLocation = ({ user }: RootState) => user.askUserLocation;
export const selectAppIsClosed = ({ user }: RootState) => user.appIsClosed;
export const selectTutorialsEnabled = ({ user }: RootState) => user.tutorialsEnabled;

export const selectEarningsMargin = ({ user }: RootState) => user.earningsMargin.earnings_margin;
export const selectEarningsMargin1 = ({ user }: RootState) => user.earningsMargin.earnings_margin_1;
export const selectEarningsMargin2 = ({ user }: RootState) => user.earningsMargin.earnings_margin_2;
export const selectEarningsMargin3 = ({ user }: RootState) => user.earningsMargin.earnings_margin_3;
export const selectEarningsMargin4 = ({ user }: RootState) => user.earningsMargin.earnings_margin_4;
export const selectCustomEarnMargin = ({ user }: RootState) =>
  user.earningsMargin.custom_range_margin;
const selectSuggestedEarnMargin = ({ user }: RootState) => user.earningsMargin.cv_suggested_margin;
const selectSuggestedDefaultEarnMargin = ({ user }: RootState) =>
  user.earningsMargin.cv_suggested_default_margin;

/** Whose prices are on screen. */
export const selectViewer = createSelector(
  [
    selectUserIsSocia,
    selectUserClientMode,
    selectUserSelStore,
    ({ user }: RootState) => user.earningsMargin,
  ],
  (isSocia, clientMode, storeId, margins): Viewer => ({ isSocia, clientMode, storeId, margins }),
);

export const selectCvEarningsMargin = createSelector(
  [selectSuggestedEarnMargin, selectSuggestedDefaultEarnMargin],
  (cvSuggestedMargin, cvSuggestedDefaultMargin) => ({
    cvSuggestedMargin,
    cvSuggestedDefaultMargin,
  }),
);

export const selectPaymentSettings = createSelector(
  [({ user }: RootState) => user.earningsMargin],
  ({
    weekly_installments,
    installment_weeks,
    installment_percentage,
    downpayment,
    downpayment_percentage,
  }) => ({
    weekly_installments,
    installment_weeks,
    installment_percentage,
    downpayment,
    downpayment_percentage,
  }),
);

/** The addresses of her clients, in the form of her own. */
export const selectContacts = ({ user }: RootState) => user.contacts;
export const selectContactAddresses = createSelector([selectContacts], (contacts) =>
  contacts.flatMap((contact) =>
    (contact.addresses ?? []).map((address) => toCustomerAddress(contact, address)),
  ),
);
export const selectContactsStatus = ({ user }: RootState) => user.contactsStatus;
export const contactsInfoLoading = ({ user }: RootState) => user.contactsStatus === Status.LOADING;

export const getUserSelector = createSelector(
  [selectUserState, selectContactAddresses],
  (user, contactsAddresses) => ({ user, contacts: user.contacts, contactsAddresses }),
);

export const selectAreMarginsKnown = ({ user }: RootState) => areMarginsKnown(user.earningsMargin);
