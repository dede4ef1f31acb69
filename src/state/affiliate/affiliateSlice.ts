import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AffiliateData } from '@/domain/onboarding';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type AffiliateState, affiliateInitialState } from './affiliateInitialState';

const mark = statusMarker<AffiliateState>();
const set = fieldSetter<AffiliateState>();

const affiliateSlice = createSlice({
  name: 'affiliate',
  initialState: affiliateInitialState,
  reducers: {
    affiliateInProgress: mark('status', Status.LOADING),
    affiliateSuccess: mark('status', Status.SUCCESS),
    affiliateFailed: mark('status', Status.FAILED),
    affiliateStandby: mark('status', Status.IDLE),
    validationInProgress: mark('validationStatus', Status.LOADING),
    validationSuccess: mark('validationStatus', Status.SUCCESS),
    validationFailed: mark('validationStatus', Status.FAILED),
    validationStandby: mark('validationStatus', Status.IDLE),
    affiliateFormContactInProgress: mark('statusFormContact', Status.LOADING),
    affiliateFormContactSuccess: mark('statusFormContact', Status.SUCCESS),
    affiliateFormContactFailed: mark('statusFormContact', Status.FAILED),
    affiliateFormContactReset: mark('statusFormContact', Status.IDLE),
    setAffiliateData: set('data'),
    setAffiliateContactInformation: (state, { payload }: PayloadAction<AffiliateData>) => {
      Object.assign(state.data, payload);
    },
    affiliateResetState: () => affiliateInitialState,
  },
});

export const affiliateReducer = affiliateSlice.reducer;
export const {
  affiliateInProgress,
  affiliateSuccess,
  affiliateFailed,
  affiliateStandby,
  validationInProgress,
  validationSuccess,
  validationFailed,
  validationStandby,
  affiliateFormContactInProgress,
  affiliateFormContactSuccess,
  affiliateFormContactFailed,
  affiliateFormContactReset,
  setAffiliateData,
  setAffiliateContactInformation,
  affiliateResetState,
} = affiliateSlice.actions;
