import { services } from '@/config/buildSettings';
import { watchSession } from '@/utils/lateAnswers';
import { sendRequest } from './connection';
import { TokenManager } from './tokenManager';

interface ExtraHeader {
  key: string;
  value: string;
}

/**
 * Sends one request and hands the answer back as it came; the caller judges its status. A 401 is
 * tried once more, with the session's next token. What somebody left unsent when she signed out never
 * goes out in the name of the next one.
 */
export const fetcher = async (
  url: string,
  method = 'GET',
  body?: string,
  options: RequestInit = {},
  extraHeaders: ExtraHeader[] = [],
  bearerOverride?: string,
): Promise<Response> => {
  const isSameSession = watchSession();

  const getBearer = async (refused?: string): Promise<string | undefined> => {
    if (bearerOverride) return bearerOverride;
    // The session's token is for the shop's own API. Content and other sites never see it.
    if (!url.startsWith(`${services.url}/v1/`)) return undefined;
    const { isLogged, AccessToken } = await TokenManager.getToken(refused);
    if (isLogged && !isSameSession()) throw new Error('Whoever asked has signed out');
    return AccessToken;
  };

  const send = (bearer?: string) => {
    const headers: Record<string, string> = { 'Content-Type': 'application/json' };
    if (bearer !== undefined) headers.Authorization = `Bearer ${bearer}`;
    for (const { key, value } of extraHeaders) headers[key] = value;
    return sendRequest(url, { method: method.toUpperCase(), headers, body, ...options });
  };

  const bearer = await getBearer();
  const response = await send(bearer);
  return response.status === 401 ? send(await getBearer(bearer)) : response;
};

const looksLikeEmail = (identifier: string) => /\S+@\S+\.\S+/.test(identifier);

export const authExtensionRequestBodyForgotPass = (identifier: string) =>
  looksLikeEmail(identifier) ? { email: identifier } : { id: identifier };

export const authExtensionRequestBody = (identifier: string, password: string) => ({
  ...authExtensionRequestBodyForgotPass(identifier),
  password,
});

export const getSortProductsQuery = (sort?: { sortBy?: string; sortOrder: string }): string => {
  if (!sort) return '';
  const field = sort.sortBy ? `&sort_by=${sort.sortBy}` : '';
  return `${field}&sort_order=${sort.sortOrder}`;
};

/** The calendar date in UTC: 2024-02-01. */
export const formatDate = (date: Date): string => date.toISOString().slice(0, 10);
