import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { OpenedMessage, Push, PushData } from './pushTypes';

interface Answer<Result> {
  result?: Result;
}

interface OpenedNotification {
  extras?: PushData;
}

// The push kit's own types don't compile, so what is used of it is described here. None of its
// modules exists on iOS.
const instanceId: {
  getToken(scope: string): Promise<Answer<string>>;
  deleteToken(scope: string): Promise<unknown>;
} = NativeModules.HmsPushInstanceId;
const messaging: { getInitialNotification(): Promise<Answer<OpenedNotification>> } =
  NativeModules.HmsPushMessaging;
const localNotifications: {
  localNotification(notification: { title: string; message: string }): Promise<unknown>;
  cancelNotificationsWithId(ids: string[]): Promise<unknown>;
} = NativeModules.HmsLocalNotification;

export const huaweiPush: Push = {
  getPushToken: async () => {
    const { result } = await instanceId.getToken('');
    if (!result) throw new Error('The push kit gave no token');
    return result;
  },
  onPushTokenRefresh: (use) =>
    listen<{ token: string }>('ON_TOKEN_RECEIVED_EVENT', ({ token }) => use(token)),
  deletePushToken: async () => {
    await instanceId.deleteToken('');
  },
  // Phones without Google's services run versions of Android that ask for nothing.
  requestMessagingPermission: async () => {},

  // These messages carry data only.
  onForegroundMessage: (use) =>
    listen<{ msg: { dataOfMap?: string } }>('REMOTE_DATA_MESSAGE_RECEIVED', ({ msg }) =>
      use({ title: 'DataMessage Received', body: msg.dataOfMap ?? '', data: {} }),
    ),
  showLocalNotification: async ({ title, body }) => {
    await localNotifications.localNotification({ title, message: body });
  },
  // A tap opens the app and is reported there; what arrives here are answers to its buttons.
  onLocalNotificationPress: () =>
    listen<{ dataJSON: string }>('LOCAL_NOTIFICATION_ACTION_EVENT', ({ dataJSON }) => {
      const { action, id } = parse(dataJSON);
      if (action === 'Yes') void localNotifications.cancelNotificationsWithId([String(id)]);
    }),

  onNotificationOpenedApp: (use) =>
    listen<OpenedNotification>('NOTIFICATION_OPENED_EVENT', ({ extras }) => use(toOpened(extras))),
  getInitialNotification: async () => {
    const { result } = await messaging.getInitialNotification();
    return result?.extras ? toOpened(result.extras) : null;
  },
};

const toOpened = (extras?: PushData): OpenedMessage => ({
  id: JSON.stringify(extras),
  data: extras,
});

const listen = <Event>(name: string, use: (event: Event) => void) => {
  const subscription = DeviceEventEmitter.addListener(name, use);
  return () => subscription.remove();
};

const parse = (json: string): { action?: unknown; id?: unknown } => {
  try {
    return JSON.parse(json) ?? {};
  } catch {
    return {};
  }
};
