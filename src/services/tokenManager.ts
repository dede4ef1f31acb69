import { isExpiredJwt } from '@/utils/jwt';
import { endSession, latest } from '@/utils/lateAnswers';
import { deleteAllData, deleteData, getData, storeData, USER_TOKENS } from '@/utils/storage';
import { getClientToken, revalidateCustomerToken } from './tokenRequests';

export interface SessionToken {
  isLogged: boolean;
  AccessToken: string;
  ExpiresIn: number | null;
  RefreshToken?: string;
}

let token: SessionToken | null = null;
/** Once somebody has left, her token on the device counts no more, even if it is still there. */
let mayBeStored = true;
/** What every caller waits for that finds the token missing or expired. */
let renewal: Promise<void> | null = null;
/** The end of an expired session, which a new sign-in waits for. */
let ending: Promise<void> | null = null;
/** A sign-in or sign-out makes every token that is still on its way worthless. */
const changes = latest();
let clearUserState = () => {};

const getToken = async (): Promise<SessionToken> => {
  if (token && !isExpiredJwt(token.AccessToken)) return token;
  renewal ??= renew().finally(() => {
    renewal = null;
  });
  await renewal;
  // Without a token somebody signed out meanwhile: start over with what holds now.
  return token ?? getToken();
};

const createGenericToken = async (): Promise<void> => {
  const isLatest = changes.watch();
  const AccessToken = await getClientToken();
  if (isLatest()) token = { isLogged: false, AccessToken, ExpiresIn: null };
};

const updateTokenAsLoggedUser = async (tokens: {
  accessToken: string;
  expiresIn: number;
  refreshToken: string;
}): Promise<void> => {
  if (ending) await ending;
  changes.cancel();
  token = {
    isLogged: true,
    AccessToken: tokens.accessToken,
    ExpiresIn: tokens.expiresIn,
    RefreshToken: tokens.refreshToken,
  };
  await storeData(USER_TOKENS, JSON.stringify(token));
};

const reset = async (): Promise<void> => {
  changes.cancel();
  token = null;
  mayBeStored = false;
  endSession();
  await deleteData(USER_TOKENS);
};

/** The one owner of the bearer token. */
export const TokenManager = {
  getToken,
  updateTokenAsLoggedUser,
  reset,
  /** Tells what empties the signed-in person's state when her session expires. */
  onSessionExpired: (clear: () => void): void => {
    clearUserState = clear;
  },
};

const renew = async (): Promise<void> => {
  const isLatest = changes.watch();
  const held = token ?? (mayBeStored ? await readStoredToken() : null);
  if (!isLatest()) return;
  token = held;
  if (held && !isExpiredJwt(held.AccessToken)) return;
  if (!held?.isLogged || !held.RefreshToken) return createGenericToken();

  const refresh = await revalidateCustomerToken(held.RefreshToken);
  if (!isLatest()) return;
  if (refresh.outcome === 'renewed') {
    await updateTokenAsLoggedUser({
      accessToken: refresh.tokens.AccessToken,
      expiresIn: refresh.tokens.ExpiresIn,
      refreshToken: held.RefreshToken,
    });
  } else if (refresh.outcome === 'refused') {
    ending = expireSession().finally(() => {
      ending = null;
    });
    await ending;
  }
  // Without an answer the old token stays: the request that wanted it fails, the session lasts.
};

const expireSession = async (): Promise<void> => {
  // First, so that nothing writes her data back while the rest is under way.
  clearUserState();
  await reset().catch(() => {});
  await deleteAllData().catch(() => {});
  await createGenericToken();
  const { announceExpiredSession } = await import('./expiredSession');
  announceExpiredSession();
};

const readStoredToken = async (): Promise<SessionToken | null> => {
  const stored = await getData(USER_TOKENS);
  if (!stored) return null;
  try {
    const token: Partial<SessionToken> | null = JSON.parse(stored);
    return typeof token?.AccessToken === 'string' ? (token as SessionToken) : null;
  } catch {
    return null;
  }
};
