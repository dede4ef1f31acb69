import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ReturnGuide } from '@/services/returnsService';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type ReturnsState, returnsInitialState } from './returnsInitialState';

const mark = statusMarker<ReturnsState>();

const returnsSlice = createSlice({
  name: 'returns',
  initialState: returnsInitialState,
  reducers: {
    returnsInProgress: mark('status', Status.LOADING),
    returnsSuccess: (state, { payload }: PayloadAction<ReturnGuide[]>) => {
      state.status = Status.SUCCESS;
      state.guides = payload;
    },
    returnsFailed: mark('status', Status.FAILED),
    downloadFileInProgress: mark('fileStatus', Status.LOADING),
    downloadFileSuccess: mark('fileStatus', Status.SUCCESS),
    returnsReset: () => returnsInitialState,
  },
});

export const {
  returnsInProgress,
  returnsSuccess,
  returnsFailed,
  downloadFileInProgress,
  downloadFileSuccess,
  returnsReset,
} = returnsSlice.actions;
export const returnsReducer = returnsSlice.reducer;
