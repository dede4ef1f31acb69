const NO_CONNECTION = 'Network request failed';

/** `fetch`, with the same message on every system for a request that got no answer. */
export const sendRequest = async (url: string, options?: RequestInit): Promise<Response> => {
  try {
    return await fetch(url, options);
  } catch {
    throw new Error(NO_CONNECTION);
  }
};

/** Tells a missing network from what a server refused, also through the errors made of it. */
export const isConnectionFailure = (error: unknown): boolean =>
  error instanceof Error && (error.message === NO_CONNECTION || isConnectionFailure(error.cause));

/** What the user reads when the network is missing. */
export const NO_CONNECTION_MESSAGE =
  'Parece que no tienes internet, verifica tu conexión y vuelve a intentarlo';

/** A failure in words for the user, where its own message is meant for her. */
export const explainFailure = (error: unknown): string => {
  if (isConnectionFailure(error)) return NO_CONNECTION_MESSAGE;
  return error instanceof Error ? error.message : String(error);
};
