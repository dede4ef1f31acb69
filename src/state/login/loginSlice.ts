import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AnswersVerificationResult, VerificationQuestions } from '@/domain/authentication';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type LoginState, loginInitialState } from './loginInitialState';

const set = fieldSetter<LoginState>();
const mark = statusMarker<LoginState>();

const loginSlice = createSlice({
  name: 'login',
  initialState: loginInitialState,
  reducers: {
    loginInProgress: mark('status', Status.LOADING),
    loginSuccess: (state) => {
      state.status = Status.SUCCESS;
      state.error = null;
      state.isLogged = true;
    },
    loginFailed: (state, { payload }: PayloadAction<string>) => {
      state.status = Status.FAILED;
      state.error = payload;
    },
    loginResetStatus: mark('status', Status.IDLE),
    loginUpdateToken: set('token'),
    loginUpdateRefreshToken: set('refreshToken'),
    authRecoverySucess: mark('statusAuthRecovery', Status.SUCCESS),
    userAuthStatusInProgress: mark('status', Status.LOADING),
    userAuthStatusSuccess: (state, { payload }: PayloadAction<LoginState['userStatus']>) => {
      state.status = Status.IDLE;
      state.userStatus = payload;
    },
    /** Whoever looks an account up, or asks for help with it, may be somebody else on the same phone. */
    proofBegins: (state) => {
      const { createPasswordToken, validationSelected, answersVerification } = loginInitialState;
      Object.assign(state, { createPasswordToken, validationSelected, answersVerification });
    },
    userAuthStatusFailed: mark('status', Status.FAILED),
    setActivationPasswordInProgress: mark('passSetupStatus', Status.LOADING),
    setActivationPasswordSuccess: mark('passSetupStatus', Status.IDLE),
    setActivationPasswordFailed: mark('passSetupStatus', Status.FAILED),
    updateUserIdentifier: set('userIdentifier'),
    setChoosenValidation: set('validationSelected'),
    resetAuthStatus: (state) => {
      const { userStatus, status, userIdentifier, loginErrorAttempts } = loginInitialState;
      Object.assign(state, { userStatus, status, userIdentifier, loginErrorAttempts });
    },
    questionsInProgress: mark('questionsStatus', Status.LOADING),
    questionsSuccess: (state, { payload }: PayloadAction<VerificationQuestions>) => {
      state.questionsStatus = Status.SUCCESS;
      state.verificationQuestions = payload;
    },
    questionsFailed: mark('questionsStatus', Status.FAILED),
    resetQuestionsStep: (state) => {
      state.questionsStatus = loginInitialState.questionsStatus;
      state.verificationQuestions = null;
    },
    answersVerificationInProgress: (state) => {
      state.answersVerificationStatus = Status.LOADING;
    },
    answersVerificationSuccess: (state, { payload }: PayloadAction<AnswersVerificationResult>) => {
      state.answersVerificationStatus = Status.SUCCESS;
      state.answersVerification = payload;
    },
    answersVerificationFailed: (state) => {
      state.answersVerificationStatus = Status.FAILED;
    },
    setPassVerificationToken: (state, { payload }: PayloadAction<string | null | undefined>) => {
      state.createPasswordToken = payload || null;
    },
    incrementLoginErrorAttempts: (state) => {
      state.loginErrorAttempts += 1;
    },
    loginResetState: () => loginInitialState,
  },
});

export const loginReducer = loginSlice.reducer;
export const {
  loginInProgress,
  loginSuccess,
  loginFailed,
  loginResetStatus,
  loginUpdateToken,
  loginUpdateRefreshToken,
  authRecoverySucess,
  userAuthStatusInProgress,
  userAuthStatusSuccess,
  proofBegins,
  userAuthStatusFailed,
  setActivationPasswordInProgress,
  setActivationPasswordSuccess,
  setActivationPasswordFailed,
  updateUserIdentifier,
  setChoosenValidation,
  resetAuthStatus,
  questionsInProgress,
  questionsSuccess,
  questionsFailed,
  resetQuestionsStep,
  answersVerificationInProgress,
  answersVerificationSuccess,
  answersVerificationFailed,
  setPassVerificationToken,
  incrementLoginErrorAttempts,
  loginResetState,
} = loginSlice.actions;
