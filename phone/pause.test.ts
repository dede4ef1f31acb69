import { renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { usePause } from '@/utils/usePause';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only the last of what is typed counts, for each field by itself', () => {
  const look = jest.fn();
  const { result } = renderHook(() => usePause(500));
  result.current.wait(() => look('1'), 'first');
  jest.advanceTimersByTime(400);
  result.current.wait(() => look('12'), 'first');
  result.current.wait(() => look('9'), 'second');
  jest.advanceTimersByTime(400);
  result.current.cancel('second');
  expect(look).not.toHaveBeenCalled();
  jest.advanceTimersByTime(100);
  expect(look.mock.calls).toEqual([['12']]);
});

test.each([
  ['cancel', 0],
  ['finish', 1],
] as const)('what waits when its screen goes: %s', (whenLeft, times) => {
  const send = jest.fn();
  const { result, unmount } = renderHook(() => usePause(500, { whenLeft }));
  result.current.wait(send);
  unmount();
  expect(send).toHaveBeenCalledTimes(times);
  jest.advanceTimersByTime(500);
  expect(send).toHaveBeenCalledTimes(times);
});

test('what must be sent doesn’t wait for her to come back to the app', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const send = jest.fn();
  const { result } = renderHook(() => usePause(500, { whenLeft: 'finish' }));
  result.current.wait(send);
  for (const [, tell] of listen.mock.calls) tell('background');
  expect(send).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(500);
  expect(send).toHaveBeenCalledTimes(1);
});
