import { Colors } from '@/theme/colors';
import { addStyles, element } from './browserStyles';
import { sandboxOrigin } from './origin';
import type { Push, PushData } from './pushTypes';
import { deviceStorage } from './storage';

const TOKEN_KEY = 'browserPushToken';
const VISIBLE_MS = 8000;
const tokenListeners = new Set<(token: string) => void>();
const pressListeners = new Set<(data: PushData) => void>();

export const getPushToken: Push['getPushToken'] = async () => {
  const kept = await deviceStorage.read(TOKEN_KEY);
  if (kept) return kept;
  const token = `browser-${Math.random().toString(36).slice(2)}${Date.now().toString(36)}`;
  await deviceStorage.write(TOKEN_KEY, token);
  return token;
};

export const onPushTokenRefresh: Push['onPushTokenRefresh'] = (use) => {
  tokenListeners.add(use);
  return () => tokenListeners.delete(use);
};

export const deletePushToken: Push['deletePushToken'] = async () => {
  await deviceStorage.remove([TOKEN_KEY]);
  for (const use of tokenListeners) use(await getPushToken());
};

/** Notifications are drawn in the page, which needs nobody's permission. */
export const requestMessagingPermission: Push['requestMessagingPermission'] = async () => {};

export const onForegroundMessage: Push['onForegroundMessage'] = (use) => {
  if (typeof EventSource === 'undefined') return () => {};
  const stream = new EventSource(`${sandboxOrigin}/sandbox/push/stream`);
  stream.onmessage = (event) => {
    const { title = '', body = '', data = {} } = JSON.parse(event.data);
    use({ title, body, data });
  };
  return () => stream.close();
};

export const showLocalNotification: Push['showLocalNotification'] = async (message) => {
  if (typeof document === 'undefined') return;
  addStyles(css);
  const notification = element(
    'button',
    { className: 'platform-notification', type: 'button' },
    element('strong', {}, message.title),
    element('span', {}, message.body),
  );
  notification.onclick = () => {
    notification.remove();
    for (const use of pressListeners) use(message.data);
  };
  notificationArea().append(notification);
  setTimeout(() => notification.remove(), VISIBLE_MS);
};

export const onLocalNotificationPress: Push['onLocalNotificationPress'] = (use) => {
  pressListeners.add(use);
  return () => pressListeners.delete(use);
};

// A page that isn't open can't be opened by a message.
export const onNotificationOpenedApp: Push['onNotificationOpenedApp'] = () => () => {};
export const getInitialNotification: Push['getInitialNotification'] = async () => null;

const notificationArea = () => {
  const known = document.querySelector('.platform-notifications');
  if (known) return known;
  const area = element('div', { className: 'platform-notifications', role: 'status' });
  document.body.append(area);
  return area;
};

const css = `
.platform-notifications {
  position: fixed; z-index: 10000; top: 12px; left: 50%; width: min(420px, calc(100vw - 24px));
  transform: translateX(-50%); display: grid; gap: 8px;
}
.platform-notification {
  display: grid; gap: 2px; padding: 12px 16px; border: 0; border-left: 4px solid ${Colors.STATE_PRIMARY_DEFAULT};
  border-radius: 8px; background: ${Colors.WHITE}; color: ${Colors.TEXT_BLACK_500}; box-shadow: 0 6px 24px rgb(0 0 0 / .2);
  font: 14px/1.4 Roboto, system-ui, sans-serif; text-align: left; overflow-wrap: anywhere; cursor: pointer;
  animation: platform-notification .25s ease-out;
}
.platform-notification span { color: ${Colors.GRAY_800} }
.platform-notification :empty { display: none }
@keyframes platform-notification { from { transform: translateY(-120%) } }
`;
