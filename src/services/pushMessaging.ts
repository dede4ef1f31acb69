import { whenInSight } from '@/platform/appReturn';
import {
  deletePushToken,
  getInitialNotification,
  getPushToken,
  onForegroundMessage,
  onLocalNotificationPress,
  onNotificationOpenedApp,
  onPushTokenRefresh,
  showLocalNotification,
} from '@/platform/push';
import type { EndSubscription, OpenedMessage, PushData } from '@/platform/pushTypes';
import { openAppLink } from '@/routes/appLinks';
import { isReadyRef } from '@/routes/navigationRef';
import { Logger } from '@/utils/logger';
import { inTurn } from '@/utils/oneByOne';
import { deleteData, STORAGE_IDENTIFIERS, verifyData } from '@/utils/storage';

const LINK_DELAY_MS = 1500;
const READY_CHECK_MS = 100;

/**
 * Without a token the callback is never called; the app works on without push messages. While the last
 * customer's is still there, nobody gets one: her messages would come along.
 */
export const getMessagingToken = (use: (token: string) => void): void => {
  leaveMessaging()
    .then(getPushToken)
    .then(use, (error) => console.error('No push token', error));
};

/**
 * Deletes the token of who has left, as the session's end noted. Without a connection that is done later,
 * before the next one is asked for.
 */
export const leaveMessaging = (): Promise<void> =>
  inTurn('push token', async () => {
    if (!(await verifyData(STORAGE_IDENTIFIERS.LEFT_PUSH_TOKEN))) return;
    await deletePushToken();
    await deleteData(STORAGE_IDENTIFIERS.LEFT_PUSH_TOKEN);
  });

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

/** Follows the notifications that bring the waiting app to the front. */
export const registerBackgroundNotificationHandler = (): void => {
  onNotificationOpenedApp((opened) => followOnce(opened, 'Push open app from background state'));
};

/**
 * Follows the one that opened the app, once there is a screen: a message that arrives can start the app
 * without one, long before she taps it.
 */
export const followInitialNotification = (): EndSubscription =>
  whenInSight(() => {
    getInitialNotification().then(
      (opened) => {
        if (opened) followOnce(opened, 'Push open app from killed state');
      },
      (error) => console.error('getInitialNotifiation() failed', error),
    );
  });

let lastOpened: string | undefined;

const followOnce = ({ id, data }: OpenedMessage, source: string) => {
  if (id !== undefined && id === lastOpened) return;
  lastOpened = id;
  notificationHandler(data, source);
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
    else openAppLink(`/${link}`);
  }, delay);
};
