import { fetcher } from './fetcher';

const POLLING_CANCELED = 'Polling canceled by max attempts reached.';
const NOT_AWAITED = 'Nobody waits for the answer any more.';
/** A poll without a limit gives up once this many attempts in a row got no readable answer. */
const MAX_LOST_ATTEMPTS = 10;

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Repeats an attempt until it yields something. One that fails outright counts like any other. */
const poll = async <Result>(
  attempt: () => Promise<Result | undefined>,
  interval: number,
  maxAttempts: number,
  isAwaited = () => true,
): Promise<Result> => {
  let lost = 0;
  for (let attempts = 1; ; attempts++) {
    try {
      const result = await attempt();
      if (result !== undefined) return result;
      lost = 0;
    } catch (error) {
      lost++;
      if (attempts >= maxAttempts) throw error;
      if (maxAttempts === Number.POSITIVE_INFINITY && lost >= MAX_LOST_ATTEMPTS) throw error;
    }
    if (attempts >= maxAttempts) throw new Error(POLLING_CANCELED);
    await wait(interval);
    if (!isAwaited()) throw new Error(NOT_AWAITED);
  }
};

/**
 * Repeats a GET until its JSON answer passes the test, and gives that answer. It fails once
 * `isAwaited` says that nobody waits for it any more.
 */
export const pollingRequest = <Body>({
  url,
  validate,
  interval = 1000,
  maxAttempts = Number.POSITIVE_INFINITY,
  isAwaited,
}: {
  url: string;
  validate: (body: Body) => boolean;
  interval?: number;
  maxAttempts?: number;
  isAwaited?: () => boolean;
}): Promise<Body> =>
  poll(
    async () => {
      const response = await fetcher(url);
      // A refusal with JSON is an answer, too: not yet.
      const body: Body = await response.json();
      return response.ok && validate(body) ? body : undefined;
    },
    interval,
    maxAttempts,
    isAwaited,
  );

/** Repeats a request until its response passes the test, and gives that response. */
export const pollingChecker = ({
  url,
  method = 'GET',
  body,
  validate,
  interval = 1000,
  maxAttempts = 2,
  isAwaited,
}: {
  url: string;
  method?: string;
  body?: string;
  validate: (response: Response) => boolean | Promise<boolean>;
  interval?: number;
  maxAttempts?: number;
  isAwaited?: () => boolean;
}): Promise<Response> =>
  poll(
    async () => {
      const response = await fetcher(url, method, body);
      const accepted = await validate(response);
      return response.ok && accepted ? response : undefined;
    },
    interval,
    maxAttempts,
    isAwaited,
  );
