export enum AndroidImportance {
  HIGH = 6,
}
export const setNotificationHandler = jest.fn();
export const setNotificationChannelAsync = jest.fn(async () => null);
export const scheduleNotificationAsync = jest.fn(async () => 'notification');
export const addNotificationResponseReceivedListener = jest.fn(() => ({ remove: () => {} }));
export const getLastNotificationResponse = jest.fn();
export const clearLastNotificationResponse = jest.fn();
