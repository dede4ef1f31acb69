export const getMessaging = () => ({});
export const getToken = jest.fn(async () => 'google-token');
export const deleteToken = jest.fn(async () => {});
export const requestPermission = jest.fn(async () => 1);
export const getInitialNotification = jest.fn(async () => null);
export const onMessage = jest.fn(() => () => {});
export const onNotificationOpenedApp = jest.fn(() => () => {});
export const onTokenRefresh = jest.fn(() => () => {});
