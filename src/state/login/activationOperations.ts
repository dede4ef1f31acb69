import {
  createVerificationAnswersRequest,
  type VerificationAnswer,
  type VerificationQuestion,
} from '@/domain/authentication';
import {
  getVerificationQuestions,
  setUserActivationPassword,
  verifyUserAnswers,
} from '@/services/verificationService';
import type { AppThunk } from '@/state/store';
import { showToastError } from '@/utils/toast';
import { loginThunk } from './loginOperations';
import { selectAccountId } from './loginSelectors';
import * as slice from './loginSlice';

const TRY_LATER = 'Ocurrió un problema, vuelva a intentarlo más tarde';

/** Sets the password of an account that she has proved to be hers, and signs her in. */
export const setActivationPassword =
  (password: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const emailOrId = selectAccountId(getState());
    dispatch(slice.setActivationPasswordInProgress());
    try {
      const { createPasswordToken } = getState().login;
      await setUserActivationPassword(emailOrId, password, createPasswordToken ?? '');
      dispatch(slice.setActivationPasswordSuccess());
      void dispatch(loginThunk({ emailOrId, password }));
    } catch {
      dispatch(slice.setActivationPasswordFailed());
      showToastError(
        'Se produjo un error al configurar la contraseña. Vuelva a intentarlo mas tarde.',
      );
    }
  };

export const getQuestions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(slice.questionsInProgress());
  try {
    dispatch(slice.questionsSuccess(await getVerificationQuestions(selectAccountId(getState()))));
  } catch {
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
      return showToastError(TRY_LATER);
    }
    dispatch(slice.answersVerificationInProgress());
    try {
      const { token, ...verdict } = await verifyUserAnswers(selectAccountId(getState()), answers);
      dispatch(slice.answersVerificationSuccess(verdict));
      if (token) dispatch(slice.setPassVerificationToken(token));
    } catch {
      showToastError(TRY_LATER);
      dispatch(slice.answersVerificationFailed());
    }
  };
