/** The JSON of an answer. One that is no success fails with this text. */
export const readAnswer = async <Body>(response: Response, failure: string): Promise<Body> => {
  if (!response.ok) throw new Error(failure);
  return response.json();
};

/** The same for a look-up, where a 404 is an answer too: there is none. */
export const readIfFound = async <Body>(
  response: Response,
  failure: string,
): Promise<Body | null> => (response.status === 404 ? null : readAnswer(response, failure));

/** The JSON of a 200. Anything else fails with this text. */
export const readOk = async <Body>(response: Response, failure: string): Promise<Body> => {
  if (response.status !== 200) throw new Error(failure);
  return response.json();
};

/** The same, but it fails with its status and what the backend says. */
export const readOrExplain = async <Body>(response: Response): Promise<Body> => {
  const body = await response.json();
  if (response.status !== 200) throw new Error(`${response.status}: ${body?.message}`);
  return body;
};
