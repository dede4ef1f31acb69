import { openAppLink } from '@/platform/appLinks';
import {
  getInitialNotification,
  getPushToken,
  onForegroundMessage,
  onLocalNotificationPress,
  onNotificationOpenedApp,
  onPushTokenRefresh,
  showLocalNotification,
} from '@/platform/push';
import type { EndSubscription, PushData } from '@/platform/pushTypes';
import { isReadyRef } from '@/routes/navigationRef';
import { Logger } from '@/utils/logger';

const LINK_DELAY_MS = 1500;
const READY_CHECK_MS = 100;

/** Without a token the callback is never called; the app works on without push messages. */
export const getMessagingToken = (use: (token: string) => void): void => {
  getPushToken().then(use, (error) => console.error('No push token', error));
};

export const onRefreshMessagingToken = (use: (token: string) => void): EndSubscription =>
  onPushTokenRefresh(use);

/** Shows what arrives while the app is open, and opens what is tapped of it. */
export const registerNotificationReceiveListener = (): EndSubscription => {
  const endPresses = onLocalNotificationPress((data) => notificationHandler(data));
  const endMessages = onForegroundMessage((message) => {
    showLocalNotification(message).catch((error) => console.error('No notification', error));
  });
  return () => {
    endPresses();
    endMessages();
  };
};

/** Handles the notifications that open the app, whether it was waiting or not running at all. */
export const registerBackgroundNotificationHandler = (): void => {
  onNotificationOpenedApp((data) =>
    notificationHandler(data, 'Push open app from background state'),
  );
  getInitialNotification().then(
    (opened) => {
      if (opened) notificationHandler(opened.data, 'Push open app from killed state');
    },
    (error) => console.error('getInitialNotifiation() failed', error),
  );
};

export const notificationHandler = (data?: PushData, source: string | null = null): void => {
  Logger({
    message: { message: `Push handle event: ${source}`, pushData: data, type: 'pushEvent' },
    variant: 'info',
  });
  if (typeof data?.link === 'string' && data.link) openLink(data.link, LINK_DELAY_MS);
};

let timer: ReturnType<typeof setTimeout> | undefined;

/** A link that launched the app waits for its screens. Of several taps, the last one counts. */
const openLink = (link: string, delay: number) => {
  clearTimeout(timer);
  timer = setTimeout(() => {
    if (!isReadyRef.current) openLink(link, READY_CHECK_MS);
    else openAppLink(link).catch((error) => console.error('The link did not open', error));
  }, delay);
};
