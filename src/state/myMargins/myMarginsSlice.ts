import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { EarningsMargin, MarginType } from '@/domain/margins';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { type MyMarginsState, myMarginsInitialState } from './myMarginsInitialState';

const progress = (status: Status) => (state: MyMarginsState) => {
  state.status = status;
};

type MarginChanges = PayloadAction<Partial<EarningsMargin>>;

export const myMarginsSlice = createSlice({
  name: 'myMargins',
  initialState: myMarginsInitialState,
  reducers: {
    updateMyMarginsInProgress: progress(Status.LOADING),
    updateMyMarginsSuccess: progress(Status.SUCCESS),
    updateMyMarginsFailed: progress(Status.FAILED),
    updateMyMarginsIdle: progress(Status.IDLE),
    updateLocalEarningMargins: (state, { payload }: MarginChanges) => {
      Object.assign(state.localEarningsMargin, payload);
      Object.assign(state.catalogsConfigurationMargins, payload);
    },
    updatecatalogsConfigurationMargins: (state, { payload }: MarginChanges) => {
      Object.assign(state.catalogsConfigurationMargins, payload);
    },
    setMarginsType: (state, { payload }: PayloadAction<MarginType>) => {
      state.selectedMarginType = payload;
    },
  },
});

export const myMarginsReducer = joinStore('myMargins', myMarginsSlice.reducer);
export const {
  updateMyMarginsInProgress,
  updateMyMarginsSuccess,
  updateMyMarginsFailed,
  updateMyMarginsIdle,
  updateLocalEarningMargins,
  updatecatalogsConfigurationMargins,
  setMarginsType,
} = myMarginsSlice.actions;
