import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ReturnGuide } from '@/services/returnsService';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { returnsInitialState } from './returnsInitialState';

export const returnsSlice = createSlice({
  name: 'returns',
  initialState: returnsInitialState,
  reducers: {
    returnsInProgress: (state) => {
      state.status = Status.LOADING;
    },
    returnsSuccess: (state, { payload }: PayloadAction<ReturnGuide[]>) => {
      state.status = Status.SUCCESS;
      state.guides = payload;
    },
    returnsFailed: (state) => {
      state.status = Status.FAILED;
    },
    downloadFileInProgress: (state) => {
      state.fileStatus = Status.LOADING;
    },
    downloadFileSuccess: (state) => {
      state.fileStatus = Status.SUCCESS;
    },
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
export const returnsReducer = joinStore('returns', returnsSlice.reducer);
