import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { EarningsMargin } from '@/domain/margins';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type MyMarginsState, myMarginsInitialState } from './myMarginsInitialState';

const mark = statusMarker<MyMarginsState>();

type MarginChanges = PayloadAction<Partial<EarningsMargin>>;

const myMarginsSlice = createSlice({
  name: 'myMargins',
  initialState: myMarginsInitialState,
  reducers: {
    updateMyMarginsInProgress: mark('status', Status.LOADING),
    updateMyMarginsSuccess: mark('status', Status.SUCCESS),
    updateMyMarginsFailed: mark('status', Status.FAILED),
    updateMyMarginsIdle: mark('status', Status.IDLE),
    /** An edit begins with what is saved. */
    resetLocalEarningsMargin: (state) => {
      state.editedMargins = {};
    },
    updateLocalEarningMargins: (state, { payload }: MarginChanges) => {
      Object.assign(state.editedMargins, payload);
    },
    /** Leaves nothing of an earlier catalog. */
    beginCatalogMargins: (state, { payload }: MarginChanges) => {
      state.catalogsConfigurationMargins = payload;
    },
    updatecatalogsConfigurationMargins: (state, { payload }: MarginChanges) => {
      Object.assign(state.catalogsConfigurationMargins, payload);
    },
  },
});

export const myMarginsReducer = myMarginsSlice.reducer;
export const {
  updateMyMarginsInProgress,
  updateMyMarginsSuccess,
  updateMyMarginsFailed,
  updateMyMarginsIdle,
  resetLocalEarningsMargin,
  updateLocalEarningMargins,
  beginCatalogMargins,
  updatecatalogsConfigurationMargins,
} = myMarginsSlice.actions;
