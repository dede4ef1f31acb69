import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PostalCodeRecord } from '@/domain/addresses';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import {
  type AddressOnboardingState,
  addressOnboardingInitialState,
} from './addressOnboardingInitialState';

const mark = statusMarker<AddressOnboardingState>();
const set = fieldSetter<AddressOnboardingState>();

const addressOnboardingSlice = createSlice({
  name: 'addressOnboarding',
  initialState: addressOnboardingInitialState,
  reducers: {
    validateZipCodeInProgress: mark('zipCodeStatus', Status.LOADING),
    validateZipCodeSuccess: (state, { payload }: PayloadAction<PostalCodeRecord>) => {
      state.zipCodeStatus = Status.SUCCESS;
      state.address = payload;
    },
    validateZipCodeFailed: mark('zipCodeStatus', Status.FAILED),
    zipCodeResetStatus: mark('zipCodeStatus', Status.IDLE),
    addressInProgress: mark('status', Status.LOADING),
    addressSuccess: mark('status', Status.SUCCESS),
    addressFailed: mark('status', Status.FAILED),
    addressStandBy: mark('status', Status.IDLE),
    addressUpdateFormData: set('addressFormData'),
    addressResetState: () => addressOnboardingInitialState,
  },
});

export const addressOnboardingReducer = addressOnboardingSlice.reducer;
export const {
  validateZipCodeInProgress,
  validateZipCodeSuccess,
  validateZipCodeFailed,
  zipCodeResetStatus,
  addressInProgress,
  addressSuccess,
  addressFailed,
  addressStandBy,
  addressUpdateFormData,
  addressResetState,
} = addressOnboardingSlice.actions;
