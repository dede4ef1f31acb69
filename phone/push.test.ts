import { onMessage } from '@react-native-firebase/messaging';
import { scheduleNotificationAsync, setNotificationChannelAsync } from 'expo-notifications';
import { NativeModules, Platform } from 'react-native';
import { MobileServices } from '@/platform/mobileServices';
import firebase from '../firebase.json';

let huaweiToken = 'hers';
// Looked up as soon as the app's own module is loaded.
NativeModules.HmsPushInstanceId = {
  getToken: async () => ({ result: huaweiToken }),
  deleteToken: async () => {
    huaweiToken = 'a new one';
  },
};

test('a message that arrives in the open app is shown once', async () => {
  const { registerNotificationReceiveListener } = await import('@/services/pushMessaging');
  registerNotificationReceiveListener();
  const message = { title: 'Tu pedido', body: 'Va en camino' };
  const data = { link: 'pedidos' };
  await jest.mocked(onMessage).mock.lastCall?.[1]({ notification: message, data, fcmOptions: {} });
  await new Promise(setImmediate);

  const copies = jest.mocked(scheduleNotificationAsync).mock.calls.map(([{ content }]) => content);
  // iOS shows the original.
  expect(copies).toEqual(Platform.OS === 'ios' ? [] : [{ ...message, data }]);
});

// Of what the system tells of a tap, only this is of interest.
const taps: Record<
  | 'addNotificationResponseReceivedListener'
  | 'clearLastNotificationResponse'
  | 'getLastNotificationResponse',
  jest.Mock
> = require('expo-notifications');
const tapOn = (link: string, type: string) => ({
  notification: { request: { trigger: { type }, content: { data: { link } } } },
});

test('a tap on a message that the app has shown leads there, also when it starts the app', async () => {
  const { getLastNotificationResponse: last, clearLastNotificationResponse: clear } = taps;
  clear.mockImplementation(() => last.mockReturnValue(null));
  const { onLocalNotificationPress } = await import('@/platform/push');
  const use = jest.fn();

  last.mockReturnValue(tapOn('pedidos', 'channel'));
  onLocalNotificationPress(use);
  expect(use.mock.calls).toEqual([[{ link: 'pedidos' }]]);

  const [[tell] = []] = taps.addNotificationResponseReceivedListener.mock.calls.slice(-1);
  last.mockReturnValue(tapOn('perfil', 'channel'));
  tell(tapOn('perfil', 'channel'));
  // The system's own ones are told by the messaging service.
  tell(tapOn('bolsa', 'push'));
  onLocalNotificationPress(use);
  expect(use.mock.calls.slice(1)).toEqual([[{ link: 'perfil' }]]);
});

const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid('messages to the closed app have a channel from the start, and vibrate', async () => {
  await import('@/platform/push');
  expect(jest.mocked(setNotificationChannelAsync).mock.calls).toEqual([
    [
      firebase['react-native'].messaging_android_notification_channel_id,
      expect.objectContaining({ enableVibrate: true }),
    ],
  ]);
});

onAndroid('a phone with Huawei’s services learns its new token after signing out', async () => {
  MobileServices.services = { gmsAvailable: false, hmsAvailable: true };
  const { deletePushToken, onPushTokenRefresh } = await import('@/platform/push');
  const use = jest.fn();
  onPushTokenRefresh(use);

  await deletePushToken();
  await new Promise(setImmediate);
  expect(use.mock.calls).toEqual([['a new one']]);
});
