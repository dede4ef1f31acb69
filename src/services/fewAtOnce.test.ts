import { fewAtOnce } from './fewAtOnce';

test('requests that hang hold up the others for a moment, and not until they are given up', async () => {
  jest.useFakeTimers();
  const hanging = jest.fn(() => new Promise<never>(() => {}));
  for (let at = 0; at < 4; at += 1) void fewAtOnce(hanging);
  const answered = jest.fn(async () => 'here');
  const answers = [fewAtOnce(answered), fewAtOnce(answered)];
  await jest.advanceTimersByTimeAsync(9000);
  expect(answered).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await Promise.all(answers)).toEqual(['here', 'here']);
  jest.useRealTimers();
});
