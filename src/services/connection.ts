import { fetchUnfollowed } from '@/platform/fetchUnfollowed';

const NO_CONNECTION = 'Network request failed';
/** By itself, Android would wait for ever on a connection that has died. */
const LONGEST_WAIT_MS = 60_000;

/** `fetch`, with the same message on every system for a request that got no answer. */
export const sendRequest = async (
  url: string,
  { redirect, ...options }: RequestInit = {},
): Promise<Response> => {
  const wait = new AbortController();
  const timer = setTimeout(() => wait.abort(), LONGEST_WAIT_MS);
  const send = redirect === 'manual' ? fetchUnfollowed : fetch;
  try {
    return await send(url, { signal: wait.signal, ...options });
  } catch {
    throw new Error(NO_CONNECTION);
  } finally {
    clearTimeout(timer);
  }
};

/** Tells a missing network from what a server refused, also through the errors made of it. */
export const isConnectionFailure = (error: unknown): boolean =>
  error instanceof Error && (error.message === NO_CONNECTION || isConnectionFailure(error.cause));

/** What the user reads when the network is missing. */
export const NO_CONNECTION_MESSAGE =
  'Parece que no tienes internet, verifica tu conexión y vuelve a intentarlo';

/** What she reads of failures that have no words of their own. */
export const TRY_LATER_MESSAGE = 'Ocurrió un problema, vuelva a intentarlo más tarde';
export const NOT_COMPLETED_MESSAGE =
  'No se pudo completar la operación, por favor intente nuevamente';

/** A failure in words for the user. Without `refusal`, its own message is meant for her. */
export const explainFailure = (error: unknown, refusal?: string): string => {
  if (isConnectionFailure(error)) return NO_CONNECTION_MESSAGE;
  return refusal ?? (error instanceof Error ? error.message : String(error));
};
