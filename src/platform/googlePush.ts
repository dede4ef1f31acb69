import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  type RemoteMessage,
} from '@react-native-firebase/messaging';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { requestNotificationPermission } from './permissions';
import type { OpenedMessage, Push } from './pushTypes';

/** Also named in firebase.json, for what the system shows by itself. */
const CHANNEL_ID = 'general';

// Without a word from the app, the system keeps quiet about notifications while the app is open.
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

// The first message may arrive while the app is closed, and the system makes no channel by itself.
if (Platform.OS === 'android') {
  Notifications.setNotificationChannelAsync(CHANNEL_ID, {
    name: 'General',
    importance: Notifications.AndroidImportance.HIGH,
    // Unless asked to, a channel only makes a sound.
    enableVibrate: true,
  }).catch((error) => console.error('No channel for notifications', error));
}

export const googlePush: Push = {
  getPushToken: async () => getToken(getMessaging()),
  onPushTokenRefresh: (use) => onTokenRefresh(getMessaging(), use),
  deletePushToken: async () => deleteToken(getMessaging()),
  requestMessagingPermission: async () => {
    await requestNotificationPermission();
  },

  onForegroundMessage: (use) =>
    onMessage(getMessaging(), async ({ notification, data }) => {
      // iOS shows the original: the handler above asks it to, or firebase.json where that one is not heard.
      if (Platform.OS === 'ios' && notification) return;
      use({ title: notification?.title ?? '', body: notification?.body ?? '', data: data ?? {} });
    }),
  showLocalNotification: async ({ title, body, data }) => {
    await Notifications.scheduleNotificationAsync({
      content: { title, body, data },
      trigger: { channelId: CHANNEL_ID },
    });
  },
  onLocalNotificationPress: (use) => {
    const follow = ({ notification }: Notifications.NotificationResponse) => {
      // It would be followed once more by the next who asks for the last one.
      Notifications.clearLastNotificationResponse();
      const { trigger, content } = notification.request;
      // A tap on a message that the system itself showed is reported by the messaging service.
      const isLocal = !(trigger && 'type' in trigger && trigger.type === 'push');
      if (isLocal) use(content.data ?? {});
    };
    // The tap that started the app came before anybody listened.
    const last = Notifications.getLastNotificationResponse();
    if (last) follow(last);
    const subscription = Notifications.addNotificationResponseReceivedListener(follow);
    return () => subscription.remove();
  },

  onNotificationOpenedApp: (use) =>
    onNotificationOpenedApp(getMessaging(), (message) => use(toOpened(message))),
  getInitialNotification: async () => {
    const message = await getInitialNotification(getMessaging());
    return message && toOpened(message);
  },
};

const toOpened = ({ messageId, data }: RemoteMessage): OpenedMessage => ({ id: messageId, data });
