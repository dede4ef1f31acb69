import {
  createVerificationAnswersRequest,
  type VerificationAnswer,
  type VerificationQuestion,
} from '@/domain/authentication';
import { explainFailure, TRY_LATER_MESSAGE } from '@/services/connection';
import { RefusedRequest } from '@/services/request';
import {
  getVerificationQuestions,
  setUserActivationPassword,
  verifyUserAnswers,
} from '@/services/verificationService';
import { selectAccountId } from '@/state/login/loginSelectors';
import * as slice from '@/state/login/loginSlice';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import { enterWithNewPassword } from './inside/newPassword';
import type { NewPasswordOutcome } from './signIn';

const NOT_SET = 'Se produjo un error al configurar la contraseña. Vuelva a intentarlo mas tarde.';
const PROVE_AGAIN = 'Tu verificación ya no es válida. Verifica de nuevo tu identidad.';

const questionRequests = latest();

/** Sets the password of an account that she has proved to be hers, and signs her in. */
export const setActivationPassword =
  (password: string): AppThunk<Promise<NewPasswordOutcome>> =>
  async (dispatch, getState) => {
    const emailOrId = selectAccountId(getState());
    const { createPasswordToken } = getState().login;
    dispatch(slice.setActivationPasswordInProgress());
    try {
      return await dispatch(
        enterWithNewPassword({ emailOrId, password }, async () => {
          await setUserActivationPassword(emailOrId, password, createPasswordToken ?? '');
          dispatch(slice.setActivationPasswordSuccess());
        }),
      );
    } catch (error) {
      dispatch(slice.setActivationPasswordFailed());
      // What she proved doesn't hold for ever: she can prove it anew.
      const isTooLate = error instanceof RefusedRequest && [401, 403].includes(error.status);
      if (isTooLate) dispatch(slice.proofBegins());
      showToastError(explainFailure(error, isTooLate ? PROVE_AGAIN : NOT_SET));
      return isTooLate ? 'notProved' : 'notSet';
    }
  };

export const getQuestions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isLatest = questionRequests.begin();
  dispatch(slice.questionsInProgress());
  try {
    const questions = await getVerificationQuestions(selectAccountId(getState()));
    if (isLatest()) dispatch(slice.questionsSuccess(questions));
  } catch {
    if (!isLatest()) return;
    showToastError('No se logró recuperar información requerida');
    dispatch(slice.questionsFailed());
  }
};

/** Right answers earn the token for a new password; wrong ones are a result like any other. */
export const verifyAnswers =
  (questions: VerificationQuestion[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    let answers: VerificationAnswer[];
    try {
      answers = createVerificationAnswersRequest(questions);
    } catch {
      return showToastError(TRY_LATER_MESSAGE);
    }
    dispatch(slice.answersVerificationInProgress());
    const asked = getState().login.verificationQuestions;
    try {
      const { token, ...verdict } = await verifyUserAnswers(selectAccountId(getState()), answers);
      if (getState().login.verificationQuestions !== asked) {
        // She has left them, and somebody else may be asked by now.
        dispatch(slice.answersVerificationFailed());
        return;
      }
      dispatch(slice.answersVerificationSuccess(verdict));
      if (token) dispatch(slice.setPassVerificationToken(token));
    } catch {
      showToastError(TRY_LATER_MESSAGE);
      dispatch(slice.answersVerificationFailed());
    }
  };
