import { renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useFreshData } from '@/utils/useFreshData';

test('what an open page shows is read again after an hour or on another day, and once more if that failed', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const clock = jest.spyOn(Date, 'now');
  const read = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  const at = (time: string) => clock.mockReturnValue(Date.parse(`${time}-06:00`));
  at('2024-06-30T23:30:00');
  renderHook(() => useFreshData(read));
  const [, change] = listen.mock.lastCall ?? [];
  const reads: number[] = [];
  for (const time of [
    '06-30T23:50:00',
    '07-01T00:10:00',
    '07-01T00:11:00',
    '07-01T01:10:00',
    '07-01T01:12:00',
  ]) {
    at(`2024-${time}`);
    for (const state of ['background', 'active'] as const) change?.(state);
    await Promise.resolve();
    reads.push(read.mock.calls.length);
  }
  expect(reads).toEqual([0, 1, 2, 2, 3]);
});
