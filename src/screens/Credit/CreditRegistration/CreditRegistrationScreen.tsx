import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { CREDIT_CORVESSA_URL } from '@/config/buildSettings';
import { getFinavelInformation } from '@/state/finavel/finavelOperations';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppDispatch, AppThunk } from '@/state/store';
import { useHeldPage } from '@/utils/useHeldPage';
import { useIsKeyboardOpen } from '@/utils/useIsKeyboardOpen';

const lookAgain = (): AppThunk => (dispatch, getState) => {
  if (selectIsLoggedUser(getState())) void dispatch(getFinavelInformation());
};

/** Where a member applies for her credit line: the credit service's own page. */
export const CreditRegistrationScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  // The page tells nobody how much of it she has filled in, or sent. Without the keyboard, nothing.
  const isTyping = useIsKeyboardOpen();
  const [hasTyped, setTyped] = useState(false);
  if (isTyping && !hasTyped) setTyped(true);
  useHeldPage(hasTyped);
  // Whoever has applied comes back to what became of it, and not to the invitation to apply.
  useEffect(() => () => void dispatch(lookAgain()), [dispatch]);
  return (
    <EmbeddedPage url={CREDIT_CORVESSA_URL} title="Solicitud de crédito" isPrivate allowsCamera />
  );
};
