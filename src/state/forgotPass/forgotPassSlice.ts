import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { ForgotPass, type ForgotPassState, forgotPassInitialState } from './forgotPassInitialState';

const set = fieldSetter<ForgotPassState>();
const mark = statusMarker<ForgotPassState>();

const forgotPassSlice = createSlice({
  name: 'forgotPass',
  initialState: forgotPassInitialState,
  reducers: {
    recoverPassInProgress: mark('status', Status.LOADING),
    recoverPassSuccess: (state) => {
      state.status = Status.SUCCESS;
      state.error = null;
    },
    recoverPassFailed: (state, { payload }: PayloadAction<string>) => {
      state.status = Status.FAILED;
      state.error = payload;
    },
    recoverPassIdle: mark('status', Status.IDLE),
    updateEmail: set('correo'),
    updateNumber: set('number'),
    /** What was found out, or not, was about the one before. */
    updateInput: ({ mode }, { payload }: PayloadAction<string>) => ({
      ...forgotPassInitialState,
      mode,
      emailOrIdInput: payload,
    }),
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
export const forgotPassReducer = forgotPassSlice.reducer;
