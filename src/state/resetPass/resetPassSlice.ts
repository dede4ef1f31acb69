import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { Status } from '@/utils/status';
import { resetPassInitialState } from './resetPassInitialState';

const resetPassSlice = createSlice({
  name: 'resetPass',
  initialState: resetPassInitialState,
  reducers: {
    resetPassInProgress: () => ({ status: Status.LOADING, error: null }),
    resetPassSuccess: () => ({ status: Status.SUCCESS, error: null }),
    resetPassFailed: (_state, { payload }: PayloadAction<string>) => ({
      status: Status.FAILED,
      error: payload,
    }),
    resetPassIdle: (state) => {
      state.status = Status.IDLE;
    },
    resetPassResetState: () => resetPassInitialState,
  },
});

export const {
  resetPassInProgress,
  resetPassSuccess,
  resetPassFailed,
  resetPassIdle,
  resetPassResetState,
} = resetPassSlice.actions;
export const resetPassReducer = resetPassSlice.reducer;
