import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PostalCodeRecord } from '@/domain/addresses';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type AddressState, addressInitialState } from './addressInitialState';

const mark = statusMarker<AddressState>();

const addressSlice = createSlice({
  name: 'address',
  initialState: addressInitialState,
  reducers: {
    validateZipCodeInProgress: mark('zipCodeStatus', Status.LOADING),
    validateZipCodeSuccess: (state, { payload }: PayloadAction<PostalCodeRecord>) => {
      state.zipCodeStatus = Status.SUCCESS;
      state.error = null;
      state.address = payload;
    },
    validateZipCodeFailed: (state, { payload }: PayloadAction<string>) => {
      state.zipCodeStatus = Status.FAILED;
      state.error = payload;
    },
    addressInProgress: mark('status', Status.LOADING),
    addressSuccess: (state) => {
      state.status = Status.SUCCESS;
      state.error = null;
    },
    addressFailed: (state, { payload }: PayloadAction<string>) => {
      state.status = Status.FAILED;
      state.error = payload;
    },
    addressIdle: mark('status', Status.IDLE),
    addressResetState: () => addressInitialState,
  },
});

export const addressReducer = addressSlice.reducer;
export const {
  validateZipCodeInProgress,
  validateZipCodeSuccess,
  validateZipCodeFailed,
  addressInProgress,
  addressSuccess,
  addressFailed,
  addressIdle,
  addressResetState,
} = addressSlice.actions;
