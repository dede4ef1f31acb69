import { AppState } from 'react-native';
import { onAppReturn, whenInSight } from '@/platform/appReturn';
import { showToastError } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';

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

test('what happens behind her back, and what she is to read, waits until she opens the app', () => {
  const { currentState } = AppState;
  AppState.currentState = 'background';
  const listen = jest.spyOn(AppState, 'addEventListener');
  const greet = jest.fn();
  listen.mockClear();
  whenInSight(greet);
  showToastError('Tu pago no se guardó');
  expect([greet.mock.calls.length, toastBoard.read('error')]).toEqual([0, undefined]);
  for (const [, change] of listen.mock.calls) change('active');
  expect([greet.mock.calls.length, toastBoard.read('error')]).toEqual([1, 'Tu pago no se guardó']);

  AppState.currentState = currentState;
  whenInSight(greet);
  expect(greet).toHaveBeenCalledTimes(2);
});
