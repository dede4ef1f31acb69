import { openAppLink } from '@/platform/appLinks';
import { sandboxOrigin } from '@/platform/origin';
import { getInitialNotification } from '@/platform/push';
import { isReadyRef } from '@/routes/navigationRef';
import { notificationHandler, registerBackgroundNotificationHandler } from './pushMessaging';

jest.mock('@/platform/appLinks', () => ({ openAppLink: jest.fn(async () => {}) }));
jest.mock('@/platform/push', () => ({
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
  { data: { link: 'pedidos' }, opened: [['pedidos']] },
  { data: { campaign: 'verano' }, opened: [] },
  { data: undefined, opened: [] },
])('a tap on $data opens $opened', ({ data, opened }) => {
  notificationHandler(data);
  jest.advanceTimersByTime(1499);
  expect(openAppLink).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(jest.mocked(openAppLink).mock.calls).toEqual(opened);
});

test('the link that started the app waits for its screens', async () => {
  isReadyRef.current = false;
  jest.mocked(getInitialNotification).mockResolvedValue({ data: { link: 'pedidos' } });
  registerBackgroundNotificationHandler();
  await Promise.resolve();

  jest.advanceTimersByTime(10_000);
  expect(openAppLink).not.toHaveBeenCalled();
  isReadyRef.current = true;
  jest.advanceTimersByTime(100);
  expect(openAppLink).toHaveBeenCalledWith('pedidos');

  jest.useRealTimers();
  await new Promise((done) => setTimeout(done, 200));
  const { logs } = await (await fetch(`${sandboxOrigin}/sandbox/records`)).json();
  expect(logs.at(-1).event.message).toMatchObject({
    message: 'Push handle event: Push open app from killed state',
    pushData: { link: 'pedidos' },
    type: 'pushEvent',
  });
});
