import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getUserTypeByIdentifier } from '@/domain/users';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { useReturn } from '@/screens/Auth/SignInStep/useReturn';
import { explainFailure } from '@/services/connection';
import { getVerificationQuestions } from '@/services/verificationService';
import {
  forgotPassResetState,
  setModeToForgot,
  updateInput,
} from '@/state/forgotPass/forgotPassSlice';
import { selectAccountId } from '@/state/login/loginSelectors';
import { proofBegins, setChoosenValidation } from '@/state/login/loginSlice';
import { getUserStatus, leaveAccount, loginFailures, loginThunk } from '@/state/session/signIn';
import type { AppDispatch } from '@/state/store';
import { showToastError } from '@/utils/toast';

const messages = {
  ...loginFailures,
  wrongPassword: 'Tu contraseña fue ingresada incorrectamente',
};

/** Signs in to the account that the step shows, and helps who can't remember her password. */
export const usePasswordSignIn = ({
  navigation,
  route,
}: FlowScreenProps<AuthRoutes, 'LoginPassStep'>) => {
  const { username = '', previousRoute } = route.params ?? {};
  const dispatch = useDispatch<AppDispatch>();
  const [isSignedIn, setSignedIn] = useState(false);
  const failures = useRef(0);
  // Kept, because the recovery screens above this one may look up another account.
  const [accountId] = useState(useSelector(selectAccountId));
  useReturn(isSignedIn, previousRoute, navigation);

  useEffect(() => {
    // A reloaded page has forgotten the answer that the recovery screens rely on.
    if (!accountId) void dispatch(getUserStatus(username));
  }, [dispatch, accountId, username]);

  useEffect(() => () => void dispatch(leaveAccount()), [dispatch]);

  /** Answers whether the password was wrong. */
  const signIn = async (password: string): Promise<boolean> => {
    const outcome = await dispatch(loginThunk({ emailOrId: accountId || username, password }));
    if (outcome === 'success') setSignedIn(true);
    if (outcome === 'success' || outcome === 'givenUp') return false;

    showToastError(messages[outcome]);
    // She may know it well while the service is down.
    if (outcome !== 'wrongPassword') return false;
    failures.current += 1;
    offerHelp();
    return true;
  };

  const offerHelp = () => {
    const kind = getUserTypeByIdentifier(username);
    if (kind === 'sociaId' && failures.current === 2) void askQuestions();
    if (kind === 'email' && failures.current > 1) {
      dispatch(updateInput(username));
      navigation.navigate(Routes.RecoverPassStep);
    }
  };

  /** Answers whether the help that follows will be about this step's account. It starts with no proof. */
  const holdAccount = async (): Promise<boolean> => {
    const isHeld = dispatch(
      (_, getState) => accountId && selectAccountId(getState()) === accountId,
    );
    if (isHeld) dispatch(proofBegins());
    return Boolean(isHeld || (await dispatch(getUserStatus(username)))) && navigation.isFocused();
  };

  const recoverPassword = async () => {
    if (!(await holdAccount())) return;
    dispatch(forgotPassResetState());
    dispatch(setModeToForgot());
    navigation.navigate(Routes.AccountActivation, { previousRoute: Routes.LoginPassStep });
  };

  const askQuestions = async () => {
    try {
      await getVerificationQuestions(username);
      if (!(await holdAccount())) return;
      dispatch(setChoosenValidation({ type: 'questions' }));
      navigation.navigate(Routes.AccountActivation, { step: 1 });
    } catch (error) {
      showToastError(explainFailure(error, 'No se logró recuperar información requerida'));
    }
  };

  return { isSignedIn, signIn, recoverPassword };
};
