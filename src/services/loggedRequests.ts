import { services } from '@/config/buildSettings';
import { type LogRecord, logWarning } from '@/utils/logger';
import { SOCIA_STORE } from '@/utils/logSteps';
import { readOrExplain } from './answers';
import { fetcher } from './fetcher';

interface LoggedRequest {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  body?: object;
  /** What the log says of a failure; without a message, its step and the failure make one. */
  log: LogRecord;
}

/**
 * A request of a member's business with her clients. A 200 with JSON is its only success; anything
 * else is logged and fails with the status and the backend's explanation.
 */
export const sendLogged = <Answer>(request: LoggedRequest): Promise<Answer> =>
  send(request, readOrExplain<Answer>);

/** The same for a look-up, where a 404 is an answer too: there is none. */
export const lookUpLogged = <Answer>(request: LoggedRequest): Promise<Answer | null> =>
  send(request, async (response) =>
    response.status === 404 ? null : readOrExplain<Answer>(response),
  );

const send = async <Answer>(
  { method = 'GET', path, body, log }: LoggedRequest,
  read: (response: Response) => Promise<Answer>,
): Promise<Answer> => {
  const url = `${services.url}${path}`;
  try {
    return await read(await fetcher(url, method, body && JSON.stringify(body)));
  } catch (error) {
    const failure = error instanceof Error ? error.message : error;
    const about = log.message ? { url } : { message: `Error request ${log.step}: ${failure}` };
    logWarning({ step: SOCIA_STORE.ORDERS, ...about, ...log, error });
    throw error;
  }
};
