import { AppState, type AppStateStatus } from 'react-native';
import { deliverRecord, Logger } from './logger';

jest.unmock('@/platform/whenIdle');

const sandbox = process.env.EXPO_PUBLIC_SANDBOX_URL;

const received = async (): Promise<string[]> => {
  const { logs } = await (await fetch(`${sandbox}/sandbox/records`)).json();
  return logs.map(
    ({ event }: { event: { message: { message: string } } }) => event.message.message,
  );
};

test('while the app is busy its records wait until it is left, except those that somebody waits for', async () => {
  globalThis.requestIdleCallback = () => 0;
  let change = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    change = listener;
    return { remove: () => {} };
  });

  Logger({ message: { message: 'seen' } });
  expect(await deliverRecord({ message: 'help' })).toBe(true);
  expect(await received()).toEqual(['help']);

  change('background');
  while ((await received()).length < 2);
  expect(await received()).toEqual(['help', 'seen']);
});
