import { AppState } from 'react-native';
import { onAppReturn, whenInSight } from '@/platform/appReturn';

test('she is back once the app was away, not after a look at the messages above it', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const greet = jest.fn();
  onAppReturn(greet);
  const [, change] = listen.mock.lastCall ?? [];
  for (const state of ['inactive', 'active'] as const) change?.(state);
  expect(greet).not.toHaveBeenCalled();
  for (const state of ['inactive', 'background', 'active', 'active'] as const) change?.(state);
  expect(greet).toHaveBeenCalledTimes(1);
});

test('what a message has started behind her back waits until she opens the app', () => {
  const { currentState } = AppState;
  AppState.currentState = 'background';
  const listen = jest.spyOn(AppState, 'addEventListener');
  const greet = jest.fn();
  whenInSight(greet);
  expect(greet).not.toHaveBeenCalled();
  const [, change] = listen.mock.lastCall ?? [];
  change?.('active');
  expect(greet).toHaveBeenCalledTimes(1);

  AppState.currentState = currentState;
  whenInSight(greet);
  expect(greet).toHaveBeenCalledTimes(2);
});
