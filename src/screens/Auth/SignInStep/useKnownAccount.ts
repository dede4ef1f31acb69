import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { selectAccountId } from '@/state/login/loginSelectors';
import { type SignInNavigation, startOver } from './useReturn';

/** The later steps need to know whose account it is. A reloaded page has forgotten: she starts over. */
export const useKnownAccount = (navigation: SignInNavigation): void => {
  const isKnown = useSelector(selectAccountId) !== '';
  const check = useEffectEvent(() => {
    if (!isKnown) startOver(navigation);
  });
  // Only when the step opens: who leaves an account later is on her way out.
  useEffect(() => check(), []);
};
