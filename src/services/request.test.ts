import { TRY_LATER_MESSAGE } from './connection';
import {
  explainUnknown,
  isTurnedDown,
  lookUp,
  RefusedRequest,
  request,
  sendAgainUnanswered,
  UnreadableAnswer,
} from './request';

const answering = (body: string) => `data:text/plain,${encodeURIComponent(body)}`;

test.each([
  ['nothing', 'null'],
  ['the page of a hotel’s Wi-Fi', '<html>Bienvenido</html>'],
])('%s is no answer, and no refusal either', async (_what, body) => {
  const asked = request({ path: answering(body) });
  await expect(asked).rejects.toThrow(TRY_LATER_MESSAGE);
  await expect(asked).rejects.not.toBeInstanceOf(RefusedRequest);
});

test('nothing can mean that there is none', async () => {
  const path = answering('null');
  expect(await request({ path, mayBeNone: true })).toBeNull();
  expect(await lookUp({ path })).toBeNull();
});

test('only a judgement counts as a no', () => {
  const statuses = [400, 401, 403, 404, 408, 409, 422, 429, 500, 503];
  const judged = statuses.filter((status) => isTurnedDown(new RefusedRequest('', status)));
  expect(judged).toEqual([400, 403, 404, 409, 422]);
  const unknown = statuses.filter((status) => explainUnknown(new RefusedRequest('', status)));
  expect(unknown).toEqual([401, 408, 429, 500, 503]);
});

test('a lost answer is asked for again, but nobody waits for a line that hangs twice', async () => {
  jest.useFakeTimers();
  const lost = new UnreadableAnswer();
  const sendIt = jest.fn().mockRejectedValueOnce(lost).mockResolvedValueOnce('here');
  expect(await sendAgainUnanswered(sendIt)).toBe('here');
  sendIt.mockReset().mockImplementation(async () => {
    jest.advanceTimersByTime(60_000);
    throw lost;
  });
  await expect(sendAgainUnanswered(sendIt)).rejects.toBe(lost);
  expect(sendIt).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
