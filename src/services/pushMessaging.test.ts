import { sandboxOrigin } from '@/platform/origin';
import {
  deletePushToken,
  getInitialNotification,
  getPushToken,
  onNotificationOpenedApp,
} from '@/platform/push';
import { openAppLink } from '@/routes/appLinks';
import { isReadyRef } from '@/routes/navigationRef';
import {
  followInitialNotification,
  getMessagingToken,
  leaveMessaging,
  notificationHandler,
  registerBackgroundNotificationHandler,
} from './pushMessaging';
import { TokenManager } from './tokenManager';

jest.mock('@/routes/appLinks', () => ({ openAppLink: jest.fn() }));
jest.mock('@/platform/push', () => ({
  deletePushToken: jest.fn(),
  getPushToken: jest.fn(),
  onNotificationOpenedApp: jest.fn(),
  getInitialNotification: jest.fn(),
}));

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  jest.mocked(openAppLink).mockClear();
  isReadyRef.current = true;
});
afterEach(() => jest.useRealTimers());

test.each([
  { data: { link: 'pedidos' }, opened: [['/pedidos']] },
  { data: { campaign: 'verano' }, opened: [] },
  { data: undefined, opened: [] },
])('a tap on $data opens $opened', ({ data, opened }) => {
  notificationHandler(data);
  jest.advanceTimersByTime(1499);
  expect(openAppLink).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(jest.mocked(openAppLink).mock.calls).toEqual(opened);
});

test('the link that started the app waits for its screens, and is followed once', async () => {
  isReadyRef.current = false;
  const message = { id: 'first', data: { link: 'pedidos' } };
  jest.mocked(getInitialNotification).mockResolvedValue(message);
  registerBackgroundNotificationHandler();
  followInitialNotification();
  await Promise.resolve();

  jest.advanceTimersByTime(10_000);
  expect(openAppLink).not.toHaveBeenCalled();
  isReadyRef.current = true;
  jest.advanceTimersByTime(100);
  expect(openAppLink).toHaveBeenCalledWith('/pedidos');

  const [[tell] = []] = jest.mocked(onNotificationOpenedApp).mock.calls;
  tell?.(message);
  jest.advanceTimersByTime(10_000);
  expect(openAppLink).toHaveBeenCalledTimes(1);

  jest.useRealTimers();
  await new Promise((done) => setTimeout(done, 200));
  const { logs } = await (await fetch(`${sandboxOrigin}/sandbox/records`)).json();
  expect(logs.at(-1).event.message).toMatchObject({
    message: 'Push handle event: Push open app from killed state',
    pushData: { link: 'pedidos' },
    type: 'pushEvent',
  });
});

test('the token of who left without a connection goes before the next customer gets one', async () => {
  jest.useRealTimers();
  const complaints = jest.spyOn(console, 'error').mockImplementation();
  let token = 'hers';
  jest.mocked(getPushToken).mockImplementation(async () => token);
  jest.mocked(deletePushToken).mockRejectedValue(new Error('No connection'));
  const use = jest.fn();
  const startAgain = async () => {
    getMessagingToken(use);
    await new Promise((done) => setTimeout(done, 20));
  };

  await TokenManager.reset();
  await expect(leaveMessaging()).rejects.toThrow();
  await startAgain();
  expect(use).not.toHaveBeenCalled();
  expect(complaints).toHaveBeenCalledTimes(1);

  jest.mocked(deletePushToken).mockImplementation(async () => {
    token = 'a new one';
  });
  await startAgain();
  await startAgain();
  expect(use.mock.calls).toEqual([['a new one'], ['a new one']]);
  expect(deletePushToken).toHaveBeenCalledTimes(3);
});
