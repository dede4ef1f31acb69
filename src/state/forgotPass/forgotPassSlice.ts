import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { ForgotPass, forgotPassInitialState } from './forgotPassInitialState';

export const forgotPassSlice = createSlice({
  name: 'forgotPass',
  initialState: forgotPassInitialState,
  reducers: {
    recoverPassInProgress: (state) => {
      state.status = Status.LOADING;
    },
    recoverPassSuccess: (state) => {
      state.status = Status.SUCCESS;
      state.error = null;
    },
    recoverPassFailed: (state, { payload }: PayloadAction<string>) => {
      state.status = Status.FAILED;
      state.error = payload;
    },
    recoverPassIdle: (state) => {
      state.status = Status.IDLE;
    },
    updateEmail: (state, { payload }: PayloadAction<string | null>) => {
      state.correo = payload;
    },
    updateNumber: (state, { payload }: PayloadAction<string | null>) => {
      state.number = payload;
    },
    updateInput: (state, { payload }: PayloadAction<string>) => {
      state.emailOrIdInput = payload;
    },
    setModeToForgot: (state) => {
      state.mode = ForgotPass.TO_FORGOT_PASS;
    },
    setModeToSocia: (state) => {
      state.mode = ForgotPass.TO_SOCIA_PASS;
    },
    forgotPassResetState: () => forgotPassInitialState,
  },
});

export const {
  recoverPassInProgress,
  recoverPassSuccess,
  recoverPassFailed,
  recoverPassIdle,
  updateEmail,
  updateNumber,
  updateInput,
  setModeToForgot,
  setModeToSocia,
  forgotPassResetState,
} = forgotPassSlice.actions;
export const forgotPassReducer = joinStore('forgotPass', forgotPassSlice.reducer);
