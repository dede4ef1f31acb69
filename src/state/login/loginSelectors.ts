import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/state/store';
import { Status } from '@/utils/status';

export const selectLoginState = ({ login }: RootState) => login;
export const selectIsLoggedUser = ({ login }: RootState) => login.isLogged;
/** The customer number of the account that was looked up. */
export const selectAccountId = ({ login }: RootState) => login.userStatus.customer_id ?? '';
export const selectChoosenValidation = ({ login }: RootState) => login.validationSelected;
export const selectVerificationQuestions = ({ login }: RootState) =>
  login.verificationQuestions?.questions;
export const selectVerificationQuestionsStatus = ({ login }: RootState) => login.questionsStatus;
export const selectAnswersVerification = ({ login }: RootState) => login.answersVerification;
export const selectLoginErrorAttemptsQty = ({ login }: RootState) => login.loginErrorAttempts;

export const userAuthStatusSelector = createSelector(
  [
    ({ login }: RootState) => login.status,
    ({ login }: RootState) => login.userStatus,
    ({ login }: RootState) => login.userIdentifier,
  ],
  (loadingStatus, userStatus, userIdentifier) => ({ loadingStatus, userStatus, userIdentifier }),
);

export const authLoadingSelector = createSelector(
  [({ login }: RootState) => login.status, ({ login }: RootState) => login.passSetupStatus],
  (loginStatus, passSetupStatus) => ({
    loading: [loginStatus, passSetupStatus].includes(Status.LOADING),
    loginStatus,
  }),
);

export const selectLoginAuthRecovery = createSelector(
  [selectIsLoggedUser, ({ login }: RootState) => login.statusAuthRecovery],
  (isLogged, statusAuthRecovery) => ({ isLogged, statusAuthRecovery }),
);
