import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { Routes } from '@/routes/routes';
import { selectAccountId } from '@/state/login/loginSelectors';
import type { SignInNavigation } from './useReturn';

/** The later steps need to know whose account it is. A reloaded page has forgotten: she starts over. */
export const useKnownAccount = (navigation: SignInNavigation): void => {
  const isKnown = useSelector(selectAccountId) !== '';
  const startOver = useEffectEvent(() => {
    if (!isKnown) navigation.reset({ index: 0, routes: [{ name: Routes.Login }] });
  });
  // Only when the step opens: who leaves an account later is on her way out.
  useEffect(() => startOver(), []);
};
