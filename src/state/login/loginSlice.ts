import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  AnswersVerificationResult,
  UserAuthStatusResult,
  VerificationQuestions,
} from '@/domain/authentication';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { type LoginState, loginInitialState } from './loginInitialState';

const progress = (status: Status) => (state: LoginState) => {
  state.status = status;
};
const passwordProgress = (status: Status) => (state: LoginState) => {
  state.passSetupStatus = status;
};

export const loginSlice = createSlice({
  name: 'login',
  initialState: loginInitialState,
  reducers: {
    loginInProgress: progress(Status.LOADING),
    loginSuccess: (state) => {
      state.status = Status.SUCCESS;
      state.error = null;
      state.isLogged = true;
    },
    loginFailed: (state, { payload }: PayloadAction<string>) => {
      state.status = Status.FAILED;
      state.error = payload;
    },
    loginResetStatus: progress(Status.IDLE),
    loginUpdateToken: (state, { payload }: PayloadAction<string>) => {
      state.token = payload;
    },
    loginUpdateRefreshToken: (state, { payload }: PayloadAction<string>) => {
      state.refreshToken = payload;
    },
    authRecoverySucess: (state) => {
      state.statusAuthRecovery = Status.SUCCESS;
    },
    userAuthStatusInProgress: progress(Status.LOADING),
    userAuthStatusSuccess: (state, { payload }: PayloadAction<UserAuthStatusResult>) => {
      state.status = Status.IDLE;
      state.userStatus = payload;
    },
    userAuthStatusFailed: progress(Status.FAILED),
    setActivationPasswordInProgress: passwordProgress(Status.LOADING),
    setActivationPasswordSuccess: passwordProgress(Status.IDLE),
    setActivationPasswordFailed: passwordProgress(Status.FAILED),
    updateUserIdentifier: (state, { payload }: PayloadAction<string>) => {
      state.userIdentifier = payload;
    },
    setChoosenValidation: (state, { payload }: PayloadAction<LoginState['validationSelected']>) => {
      state.validationSelected = payload;
    },
    resetAuthStatus: (state) => {
      const { userStatus, status, userIdentifier, loginErrorAttempts } = loginInitialState;
      Object.assign(state, { userStatus, status, userIdentifier, loginErrorAttempts });
    },
    questionsInProgress: (state) => {
      state.questionsStatus = Status.LOADING;
    },
    questionsSuccess: (state, { payload }: PayloadAction<VerificationQuestions>) => {
      state.questionsStatus = Status.SUCCESS;
      state.verificationQuestions = payload;
    },
    questionsFailed: (state) => {
      state.questionsStatus = Status.FAILED;
    },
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

export const loginReducer = joinStore('login', loginSlice.reducer);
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
