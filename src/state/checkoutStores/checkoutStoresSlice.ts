import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type CheckoutStoresState, checkoutStoresInitialState } from './checkoutStoresInitialState';

type State = CheckoutStoresState;

const mark = statusMarker<State>();
const set = fieldSetter<State>();

const CheckoutStoresSlice = createSlice({
  name: 'checkoutStores',
  initialState: checkoutStoresInitialState,
  reducers: {
    checkoutLoading: mark('status', Status.LOADING),
    checkoutStoresSuccess: mark('status', Status.SUCCESS),
    checkoutStoresFailed: mark('status', Status.FAILED),
    checkoutStoresUpdateStoresAvailablesForCart: (
      state,
      { payload }: PayloadAction<State['storesAvailablesForCart']>,
    ) => {
      state.storesAvailablesForCart = payload;
      const isThere = payload.some(({ store_id }) => store_id === state.chosenStoreId);
      if (state.chosenStoreId && !isThere) state.chosenStoreId = null;
    },
    choosePickupStore: set('chosenStoreId'),

    checkoutStoreScheduleSuccess: (state) => {
      state.schedulesStatus = Status.SUCCESS;
      state.schedulesError = null;
    },
    checkoutStoreScheduleFailed: (state, { payload }: PayloadAction<string>) => {
      state.schedulesStatus = Status.FAILED;
      state.schedulesError = payload;
    },
    checkoutStoresUpdateSchedulesForStore: set('schedulesForStore'),

    checkoutStoresUpdateAddressesEstimates: set('addressesEstimates'),
    checkoutUpdateContactAddressesEstimates: set('contactAddressesEstimates'),
    checkoutUpdatePickitPointEstimate: set('pickitPointEstimate'),
    /** Her clients' estimates stay. */
    checkoutStoresRemoveAddressesEstimates: (state) => {
      state.addressesEstimates = [];
      state.pickitPointEstimate = null;
    },
    checkoutStoresUpdateZipCodeData: set('zipCodeData'),

    checkoutStoresUpdateCheckoutType: set('checkoutType'),
    checkoutSetDeliveryDetails: set('delivery'),
    checkoutStoresUpdateDeliverySelected: set('deliverySelected'),
    checkoutStoresUpdateScheduleSelected: set('scheduleSelected'),

    checkoutStoresShippingInformationLoading: mark('sendShippingInformationStatus', Status.LOADING),
    checkoutStoresShippingInformationSuccess: (state) => {
      state.sendShippingInformationStatus = Status.SUCCESS;
      state.sendShippingInformationError = null;
    },
    checkoutStoresShippingInformationError: (state, { payload }: PayloadAction<string>) => {
      state.sendShippingInformationStatus = Status.FAILED;
      state.sendShippingInformationError = payload;
    },
    updateMagentoShippingInfo: set('magentoShippingData'),
    updateMagentoDestination: set('magentoDestination'),

    checkoutStoresResetState: () => checkoutStoresInitialState,
  },
});

export const {
  checkoutLoading,
  checkoutStoresSuccess,
  checkoutStoresFailed,
  checkoutStoresUpdateStoresAvailablesForCart,
  choosePickupStore,
  checkoutStoreScheduleSuccess,
  checkoutStoreScheduleFailed,
  checkoutStoresUpdateSchedulesForStore,
  checkoutStoresUpdateAddressesEstimates,
  checkoutUpdateContactAddressesEstimates,
  checkoutUpdatePickitPointEstimate,
  checkoutStoresRemoveAddressesEstimates,
  checkoutStoresUpdateZipCodeData,
  checkoutStoresUpdateCheckoutType,
  checkoutSetDeliveryDetails,
  checkoutStoresUpdateDeliverySelected,
  checkoutStoresUpdateScheduleSelected,
  checkoutStoresShippingInformationLoading,
  checkoutStoresShippingInformationSuccess,
  checkoutStoresShippingInformationError,
  updateMagentoShippingInfo,
  updateMagentoDestination,
  checkoutStoresResetState,
} = CheckoutStoresSlice.actions;
export const checkoutStoresReducer = CheckoutStoresSlice.reducer;
