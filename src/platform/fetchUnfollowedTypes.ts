/** `fetch`, where a redirect is an answer like any other. */
export type FetchUnfollowed = (url: string, options: RequestInit) => Promise<Response>;
