import { endSession } from '@/utils/lateAnswers';
import { TRY_LATER_MESSAGE } from './connection';
import {
  explainUnknown,
  isTurnedDown,
  lookIfAllowed,
  lookUp,
  RefusedRequest,
  request,
  type ServiceRequest,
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

test('what stays refused is done without after a while; bursts, busy servers and missing answers aren’t', async () => {
  jest.useFakeTimers();
  const hear = async (seconds: number, error?: Error) => {
    jest.advanceTimersByTime(seconds * 1000);
    const look = async () => {
      if (error) throw error;
      return 'an answer';
    };
    return lookIfAllowed('look', look, 'none').catch(() => 'a failure');
  };
  const refusal = (status: number) =>
    new Error('Marked', { cause: new RefusedRequest('', status) });
  expect(await hear(0, refusal(500))).toBe('a failure');
  expect(await hear(29, refusal(403))).toBe('a failure');
  expect(await hear(0)).toBe('an answer');
  expect(await hear(1, refusal(401))).toBe('a failure');
  for (const status of [408, 429, 502, 503, 504])
    expect(await hear(30, refusal(status))).toBe('a failure');
  expect(await hear(0, new Error('No network'))).toBe('a failure');
  expect(await hear(0, refusal(401))).toBe('none');
  expect(await hear(8000, refusal(401))).toBe('a failure');
  jest.useRealTimers();
});

describe('an answer that got lost', () => {
  const lose = async (): Promise<Response> => {
    throw new TypeError('Failed to fetch');
  };
  const hang = () => {
    jest.advanceTimersByTime(20_000);
    return lose();
  };
  const leave = () => {
    endSession();
    return lose();
  };
  const answer = async (body: string, status = 200) => new Response(body, { status });

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    jest.useRealTimers();
    jest.restoreAllMocks();
  });

  test.each<[string, () => Promise<Response>, Partial<ServiceRequest>, boolean]>([
    ['on the way', lose, {}, true],
    ['behind a server on the way', () => answer('{}', 504), {}, true],
    ['behind a hotel’s page', () => answer('<html>'), {}, true],
    ['to a question that is posted', lose, { method: 'POST', maySendTwice: true }, true],
    ['to what isn’t the same twice', lose, { method: 'POST' }, false],
    ['to a code that is good once', lose, { maySendTwice: false }, false],
    ['on a line that hangs', hang, {}, false],
    ['as she signed out', leave, {}, false],
    ['to nobody: it was refused', () => answer('{}', 503), {}, false],
  ])('%s', async (_where, first, details, isAskedAgain) => {
    const network = jest
      .spyOn(globalThis, 'fetch')
      .mockImplementationOnce(first)
      .mockImplementation(() => answer('"here"'));
    const asked = request({ path: 'https://shop.example/', ...details });
    await (isAskedAgain ? expect(asked).resolves.toBe('here') : expect(asked).rejects.toThrow());
    expect(network).toHaveBeenCalledTimes(isAskedAgain ? 2 : 1);
  });

  test('twice is a failure', async () => {
    const network = jest.spyOn(globalThis, 'fetch').mockImplementation(lose);
    await expect(request({ path: 'https://shop.example/' })).rejects.toThrow('Network');
    expect(network).toHaveBeenCalledTimes(2);
  });
});
