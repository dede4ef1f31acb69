import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { NewPasswordOutcome } from '@/state/session/signIn';
import { giveUpSignIn } from '@/state/session/signIn';
import type { AppDispatch, AppThunk } from '@/state/store';
import { showToastError } from '@/utils/toast';
import { findAsker, type SignInNavigation, startOver, useReturn } from './useReturn';

/** Sets a new password, and brings her on her way; or to the sign-in, if she has to enter it there. */
export const useNewPassword = (
  navigation: SignInNavigation,
  setPassword: (password: string) => AppThunk<Promise<NewPasswordOutcome>>,
  proveAgain?: () => void,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isSaving, setSaving] = useState(false);
  const [isSignedIn, setSignedIn] = useState(false);
  useReturn(isSignedIn, findAsker(navigation), navigation);
  useEffect(() => () => void dispatch(giveUpSignIn()), [dispatch]);

  const save = async ({ password }: { password: string }) => {
    setSaving(true);
    const outcome = await dispatch(setPassword(password));
    setSaving(false);
    if (outcome === 'success') return setSignedIn(true);
    if (outcome === 'notProved') return proveAgain?.();
    if (outcome === 'notSet' || outcome === 'givenUp') return;

    startOver(navigation);
    showToastError(
      'La contraseña se actualizó correctamente pero se produjo un error al iniciar sesión de forma automática. Por favor, vuelva a intentarlo.',
    );
  };

  return { isBusy: isSaving || isSignedIn, save };
};
