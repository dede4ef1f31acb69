import { sandboxOrigin } from '@/platform/origin';
import { sendRequest } from './connection';
import { failNext } from './signInForTests';

test('a connection that has died counts as none, instead of keeping the app waiting', async () => {
  await failNext('/v1/stores', { delay: 1000 });
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const answer = sendRequest(`${sandboxOrigin}/v1/stores`);
  jest.advanceTimersByTime(60_000);
  jest.useRealTimers();
  await expect(answer).rejects.toThrow('Network request failed');
});
