import { fetch } from 'expo/fetch';
import type { FetchUnfollowed } from './fetchUnfollowedTypes';

/** The system's own requests follow a redirect before anybody hears of it. */
export const fetchUnfollowed: FetchUnfollowed = async (url, options) => {
  const response = await fetch(url, { ...options, redirect: 'manual' });
  const { status, statusText, headers } = response;
  // It is there before its text is.
  const text = await response.text();
  return new Response(text || null, { status, statusText, headers });
};
