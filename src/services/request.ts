import { services } from '@/config/buildSettings';
import { watchSession } from '@/utils/lateAnswers';
import { type LogContext, logWarning } from '@/utils/logger';
import { setServerClock } from '@/utils/serverClock';
import { explainFailure, isConnectionFailure, TRY_LATER_MESSAGE } from './connection';
import { fetcher } from './fetcher';

export interface ServiceRequest {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** A path of the shop's own API, or the whole address of another service. */
  path: string;
  /** Sent as JSON; a text goes as it is. */
  body?: object | string;
  headers?: Record<string, string>;
  /** Takes the place of the session's own. */
  token?: string;
  /** The only statuses that count as an answer, where not every 2xx does. */
  answers?: number[] | ((status: number) => boolean);
  /** Null may be how the backend says that there is none. To any other GET it is no answer. */
  mayBeNone?: boolean;
  /** It comes to the same, so a lost answer is asked for again. Any GET may, unless it says otherwise. */
  maySendTwice?: boolean;
  /** With 'manual' a redirect is an answer, which phones would follow unseen. */
  redirect?: 'manual';
  /** What a refusal says, unless it is the status and the backend's own words. */
  failure?: string | ((refusal: Refusal) => string);
  /** Every failure is logged with this record. */
  log?: LogContext & { step: string };
}

/** An answer that may lack some fields: where the backend has nothing, it leaves them out or sends null. */
export type Gaps<Answer, Field extends keyof Answer> = Omit<Answer, Field> & {
  [Name in Field]?: Answer[Name] | null;
};

interface Refusal {
  status: number;
  statusText: string;
  /** The JSON that came with it, if any did. */
  answer?: { message?: string };
}

/** The backend answered, and the answer is no. Without an answer, requests fail otherwise. */
export class RefusedRequest extends Error {
  constructor(
    message: string,
    readonly status: number,
    /** What the backend itself said of it. */
    readonly words?: string,
  ) {
    super(message);
  }
}

/** What came isn't the backend's answer: nothing, or the page with which a hotel's Wi-Fi greets her. */
export class UnreadableAnswer extends Error {
  override readonly name = 'UnreadableAnswer';

  constructor(cause?: unknown) {
    super(TRY_LATER_MESSAGE, { cause });
  }
}

/** It may have been done: the network, or a server on the way, lost the answer. */
export const isUnanswered = (error: unknown): boolean =>
  isConnectionFailure(error) ||
  error instanceof UnreadableAnswer ||
  (error instanceof RefusedRequest && [502, 504].includes(error.status));

/** Whatever hasn't failed after so many seconds hangs, and would hang again. Android ends a search after 20 s. */
const HANGING_S = 15;

/** One lost answer doesn't make a failure of it. */
const sendAgainUnanswered = <Answer>(sendIt: () => Promise<Answer>): Promise<Answer> => {
  const isSameSession = watchSession();
  let seconds = 0;
  // However long the phone was in her pocket, it ticks once for that.
  const timer = setInterval(() => {
    seconds += 1;
  }, 1000);
  return sendIt()
    .catch((error) => {
      if (seconds >= HANGING_S || !isUnanswered(error) || !isSameSession()) throw error;
      return sendIt();
    })
    .finally(() => clearInterval(timer));
};

/** The backend answered that there is no such thing. */
export const isMissing = (error: unknown): boolean =>
  error instanceof RefusedRequest && error.status === 404;

/** These refuse the session or the moment, and judge nothing. */
const PASSING_REFUSALS = [401, 408, 429];

/** The backend has judged the request and said no; a server in trouble has judged nothing. */
export const isTurnedDown = (error: unknown): boolean =>
  error instanceof RefusedRequest && error.status < 500 && !PASSING_REFUSALS.includes(error.status);

/**
 * Why nobody knows whether there is what was looked for, in words for the user. Nothing where the
 * backend has answered that there is none.
 */
export const explainUnknown = (error: unknown): string | undefined => {
  const isInTrouble = error instanceof RefusedRequest && !isTurnedDown(error);
  return isInTrouble || isUnanswered(error) ? explainFailure(error, TRY_LATER_MESSAGE) : undefined;
};

/** A server that is being updated may refuse anything for a moment. */
const HICCUP_MS = 30_000;
/** After that it may be another such moment. */
const FORGOTTEN_MS = 2 * 60 * 60_000;
const NO_REFUSALS = [408, 429, 502, 503, 504];
/** Since when a look has been refused, without an answer in between. */
const refusedSince = new Map<string, number>();

/**
 * For whatever the app looks up to spare her something: the shop needn't grant it, which must stop nobody. At first
 * a refusal fails, and she can try again. Refused for longer, the look answers `instead`.
 */
export const lookIfAllowed = async <Answer, Instead>(
  name: string,
  look: () => Promise<Answer>,
  instead: Instead,
): Promise<Answer | Instead> => {
  try {
    const answer = await look();
    refusedSince.delete(name);
    return answer;
  } catch (error) {
    const status = statusOf(error);
    if (status === undefined || NO_REFUSALS.includes(status)) throw error;
    const duration = Date.now() - (refusedSince.get(name) ?? 0);
    if (duration >= HICCUP_MS && duration < FORGOTTEN_MS) return instead;
    if (duration >= FORGOTTEN_MS) refusedSince.set(name, Date.now());
    throw error;
  }
};

/** With which status it was refused, if it was; also through the errors made of it. */
export const statusOf = (error: unknown): number | undefined => {
  if (error instanceof RefusedRequest) return error.status;
  return error instanceof Error ? statusOf(error.cause) : undefined;
};

export const isSuccess = (status: number) => status >= 200 && status < 300;
const hasContent = (status: number) => isSuccess(status) && status !== 204;

const addresses = new WeakMap<object, string>();

/** Which address a request was sent to that failed with this, without what was asked there. */
export const addressOf = (error: unknown): string | undefined =>
  error instanceof Error ? addresses.get(error)?.split('?')[0] : undefined;

/** The JSON that answers a request. */
export const request = <Answer>(details: ServiceRequest): Promise<Answer> => {
  const { method = 'GET', mayBeNone } = details;
  const read = method === 'GET' && !mayBeNone ? readSomething<Answer> : readJson<Answer>;
  return receive(details, read, hasContent);
};

/** The list that answers a request; anything else counts as unreadable. */
export const requestList = <Item>(details: ServiceRequest): Promise<Item[]> =>
  receive(
    details,
    async (response) => {
      const answer = await readJson<unknown>(response);
      if (!Array.isArray(answer)) throw new UnreadableAnswer();
      return answer;
    },
    hasContent,
  );

/** The JSON that answers a look-up; null where there is none, as a 404, a 204 and null all say. */
export const lookUp = <Answer>(details: ServiceRequest): Promise<Answer | null> =>
  receive(
    details,
    (response) => (hasContent(response.status) ? readJson<Answer>(response) : null),
    (status) => isSuccess(status) || status === 404,
  );

/** For answers that are less than JSON, or whose status says it all. */
export const send = (details: ServiceRequest): Promise<Response> =>
  receive(details, (response) => response);

/** What `read` makes of the response. */
export const receive = async <Answer>(
  details: ServiceRequest,
  read: (response: Response) => Answer | Promise<Answer>,
  isAnswer = isSuccess,
): Promise<Answer> => {
  const { method = 'GET', path, maySendTwice = method === 'GET', log } = details;
  const sendIt = async () => read(await ask(details, isAnswer));
  try {
    return await (maySendTwice ? sendAgainUnanswered(sendIt) : sendIt());
  } catch (error) {
    if (error instanceof Error) addresses.set(error, urlOf(path));
    if (log) {
      const reason = error instanceof Error ? error.message : error;
      const message = `Error request ${log.step}: ${reason}`;
      logWarning({ message, url: urlOf(path), ...log, error });
    }
    throw error;
  }
};

export const readJson = <Answer>(response: Response): Promise<Answer> =>
  response.json().catch((error) => {
    throw new UnreadableAnswer(error);
  });

/** The JSON of an answer; null counts as unreadable. */
export const readSomething = async <Answer>(response: Response): Promise<Answer> => {
  const answer = await readJson<Answer | null>(response);
  if (answer === null) throw new UnreadableAnswer();
  return answer;
};

const urlOf = (path: string) => (path.startsWith('/') ? `${services.url}${path}` : path);

const ask = async (
  details: ServiceRequest,
  isAnswer: (status: number) => boolean,
): Promise<Response> => {
  const { method, path, body, redirect, headers = {}, token } = details;
  const { answers = isAnswer, failure = sayWhy } = details;
  const response = await fetcher(
    urlOf(path),
    method,
    typeof body === 'object' ? JSON.stringify(body) : body,
    redirect && { redirect },
    Object.entries(headers).map(([key, value]) => ({ key, value })),
    token,
  );
  // Answers to a GET may come out of a cache, and other services have clocks of their own.
  if (path.startsWith('/') && method && method !== 'GET')
    setServerClock(response.headers.get('date'));
  const { status, statusText } = response;
  if (Array.isArray(answers) ? answers.includes(status) : answers(status)) return response;
  const answer = (await response.json().catch(() => undefined)) ?? undefined;
  throw new RefusedRequest(
    typeof failure === 'string' ? failure : failure({ status, statusText, answer }),
    status,
    answer?.message,
  );
};

const sayWhy = ({ status, answer }: Refusal) =>
  answer?.message ? `${status}: ${answer.message}` : String(status);
