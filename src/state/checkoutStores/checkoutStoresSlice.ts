import { createSlice, type PayloadAction, prepareAutoBatched } from '@reduxjs/toolkit';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import {
  type CheckoutStoresState,
  checkoutStoresInitialState,
  nothingSubmitted,
  type SubmittedDelivery,
} from './checkoutStoresInitialState';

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
    checkoutStoresUpdateStoresAvailablesForCart: set('storesAvailablesForCart'),
    sawChosenStore: set('seenStoreId'),

    /** What is there belongs to another order, or may be taken by now. */
    checkoutStoreScheduleLoading: (state) => {
      state.schedulesForStore = [];
      state.schedulesStatus = Status.LOADING;
    },
    checkoutStoreScheduleSuccess: (state) => {
      state.schedulesStatus = Status.SUCCESS;
      state.schedulesError = null;
    },
    checkoutStoreScheduleFailed: (state, { payload }: PayloadAction<string>) => {
      state.schedulesStatus = Status.FAILED;
      state.schedulesError = payload;
    },
    checkoutStoresUpdateSchedulesForStore: set('schedulesForStore'),

    checkoutStoresUpdateAddressesEstimates: {
      reducer: (state, { payload }: PayloadAction<State['estimates']>) => {
        Object.assign(state.estimates, payload);
      },
      // Each postal code is answered for itself, and the list of a busy member is drawn once for many.
      prepare: prepareAutoBatched<State['estimates']>(),
    },
    checkoutUpdatePickitPointEstimate: set('pickitPointEstimate'),

    deliverySubmitted: (state, { payload }: PayloadAction<SubmittedDelivery>) => {
      Object.assign(state, payload);
    },
    /** She chooses anew. */
    deliveryWithdrawn: (state) => {
      Object.assign(state, nothingSubmitted);
    },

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
  sawChosenStore,
  checkoutStoreScheduleLoading,
  checkoutStoreScheduleSuccess,
  checkoutStoreScheduleFailed,
  checkoutStoresUpdateSchedulesForStore,
  checkoutStoresUpdateAddressesEstimates,
  checkoutUpdatePickitPointEstimate,
  deliverySubmitted,
  deliveryWithdrawn,
  checkoutStoresShippingInformationLoading,
  checkoutStoresShippingInformationSuccess,
  checkoutStoresShippingInformationError,
  updateMagentoShippingInfo,
  updateMagentoDestination,
  checkoutStoresResetState,
} = CheckoutStoresSlice.actions;
export const checkoutStoresReducer = CheckoutStoresSlice.reducer;
