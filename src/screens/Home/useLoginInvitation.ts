import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { selectLoginAuthRecovery } from '@/state/login/loginSelectors';
import { awaitCode } from '@/state/session/awaitCode';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';

const INVITATION_MS = 2000;

/**
 * Shortly after she has seen the shop a visitor finds herself at the sign-in, unless she has begun to look around
 * by then. Whoever calls the answered function keeps her here.
 */
export const useLoginInvitation = (
  navigation: TabScreenProps<HomeRoutes, 'Home'>['navigation'],
  isWelcomed: boolean,
): (() => void) => {
  const dispatch = useDispatch<AppDispatch>();
  const { isLogged, statusAuthRecovery } = useSelector(selectLoginAuthRecovery);
  const isInvited = isWelcomed && !isLogged && statusAuthRecovery === Status.SUCCESS;
  const isOver = useRef(false);
  const stayHere = () => {
    isOver.current = true;
  };

  useEffect(() => {
    if (!isInvited) return;
    const invite = () => {
      if (!isOver.current && navigation.isFocused()) navigation.navigate(Routes.Login);
      isOver.current = true;
    };
    void dispatch(awaitCode(navigation.isFocused));
    const timer = setTimeout(invite, INVITATION_MS);
    return () => clearTimeout(timer);
  }, [isInvited, navigation, dispatch]);

  useEffect(() => {
    // Who comes by a link, or has made an account, finds home below what she began with.
    if (!navigation.isFocused()) isOver.current = true;
    return navigation.addListener('blur', () => {
      isOver.current = true;
    });
  }, [navigation]);

  return stayHere;
};
