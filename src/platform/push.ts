import { googlePush } from './googlePush';
import { huaweiPush } from './huaweiPush';
import { MobileServices } from './mobileServices';
import type { Push } from './pushTypes';

const service = (): Push => (MobileServices.useGoogle() ? googlePush : huaweiPush);

export const getPushToken: Push['getPushToken'] = () => service().getPushToken();

const tokenListeners = new Set<(token: string) => void>();

export const onPushTokenRefresh: Push['onPushTokenRefresh'] = (use) => {
  tokenListeners.add(use);
  const end = service().onPushTokenRefresh(use);
  return () => {
    tokenListeners.delete(use);
    end();
  };
};
export const deletePushToken: Push['deletePushToken'] = async () => {
  await service().deletePushToken();
  // Huawei's service keeps quiet about a token that was asked for.
  getPushToken().then(
    (token) => {
      for (const use of tokenListeners) use(token);
    },
    () => {},
  );
};

export const requestMessagingPermission: Push['requestMessagingPermission'] = () =>
  service().requestMessagingPermission();

export const onForegroundMessage: Push['onForegroundMessage'] = (use) =>
  service().onForegroundMessage(use);
export const showLocalNotification: Push['showLocalNotification'] = (message) =>
  service().showLocalNotification(message);
export const onLocalNotificationPress: Push['onLocalNotificationPress'] = (use) =>
  service().onLocalNotificationPress(use);

export const onNotificationOpenedApp: Push['onNotificationOpenedApp'] = (use) =>
  service().onNotificationOpenedApp(use);
export const getInitialNotification: Push['getInitialNotification'] = () =>
  service().getInitialNotification();
