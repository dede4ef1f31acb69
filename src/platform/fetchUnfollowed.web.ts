import type { FetchUnfollowed } from './fetchUnfollowedTypes';

/** Browsers show no redirect to anybody, so it is followed. */
export const fetchUnfollowed: FetchUnfollowed = (url, options) => fetch(url, options);
