import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { whenInSight } from '@/platform/appReturn';
import { requestMessagingPermission } from '@/platform/push';
import {
  followInitialNotification,
  getMessagingToken,
  onRefreshMessagingToken,
  registerNotificationReceiveListener,
} from '@/services/pushMessaging';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppDispatch } from '@/state/store';
import { keepPushToken } from '@/state/user/pushTokenOperations';

/** Keeps the device's push token at hand, and shows the messages that arrive while the app is open. */
export const useMessagingConfig = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const isLogged = useSelector(selectIsLoggedUser);

  // biome-ignore lint/correctness/useExhaustiveDependencies: signing in or out resets the token
  useEffect(() => {
    const keepToken = (token: string) => void dispatch(keepPushToken(token));
    getMessagingToken(keepToken);
    return onRefreshMessagingToken(keepToken);
  }, [isLogged, dispatch]);

  useEffect(registerNotificationReceiveListener, []);
  useEffect(followInitialNotification, []);
};

/** Asks once a start: whoever refuses would be asked again at once, and Android takes a second no for good. */
export const useRequestUserPushPermissions = (): void => {
  useEffect(() => whenInSight(() => void requestMessagingPermission().catch(() => {})), []);
};
