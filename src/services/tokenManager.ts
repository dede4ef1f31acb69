import { isExpiredJwt } from '@/utils/jwt';
import { endSession, latest } from '@/utils/lateAnswers';
import {
  deleteAllData,
  getData,
  STORAGE_IDENTIFIERS,
  storeData,
  USER_TOKENS,
} from '@/utils/storage';
import { getUserStateFromAsyncStorage } from './storedUserState';
import { getClientToken, revalidateCustomerToken } from './tokenRequests';

export interface SessionToken {
  isLogged: boolean;
  AccessToken: string;
  ExpiresIn: number | null;
  RefreshToken?: string;
}

let token: SessionToken | null = null;
/** The server refused the token: what the clock says of it counts no more. */
let isRefused = false;
/** It was too old when it came: the clock is wrong, and only the server can tell. */
let isClockWrong = false;
/** Once somebody has left, her token on the device counts no more, even if it is still there. */
let mayBeStored = true;
/** What every caller waits for that finds the token missing, expired or refused. */
let renewal: Promise<void> | null = null;
/** The end of the last session, which a new sign-in waits for. */
let ending: Promise<unknown> = Promise.resolve();
/** A sign-in or sign-out makes every token that is still on its way worthless. */
const changes = latest();
/** Ends a session that the server refuses; whoever leads the end of all sessions fills it in. */
let expireSession = (): Promise<void> => reset();

const hold = (next: SessionToken | null): void => {
  token = next;
  isRefused = false;
  isClockWrong = false;
};

const isUsable = (held: SessionToken): boolean =>
  !isRefused && (isClockWrong || !isExpiredJwt(held.AccessToken));

/** Without `refused` the token is trusted for as long as the clock does. */
const getToken = async (refused?: string): Promise<SessionToken> => {
  if (refused !== undefined && token?.AccessToken === refused) isRefused = true;
  if (token && isUsable(token)) return token;
  renewal ??= beginRenewal();
  await renewal;
  // Without a token somebody signed out meanwhile: start over with what holds now.
  return token ?? getToken();
};

const beginRenewal = (): Promise<void> => {
  const mine = renew().finally(() => {
    if (renewal === mine) renewal = null;
  });
  return mine;
};

const receive = (next: SessionToken): void => {
  hold(next);
  isClockWrong = next.AccessToken !== '' && isExpiredJwt(next.AccessToken);
};

const createGenericToken = async (): Promise<void> => {
  const isLatest = changes.watch();
  const AccessToken = await getClientToken();
  if (isLatest()) receive({ isLogged: false, AccessToken, ExpiresIn: null });
};

/** Does nothing if she has left again before the device was ready for her. */
const updateTokenAsLoggedUser = async (tokens: {
  accessToken: string;
  expiresIn: number;
  refreshToken: string;
}): Promise<void> => {
  const isLatest = changes.begin();
  await ending;
  if (!isLatest()) return;
  receive({
    isLogged: true,
    AccessToken: tokens.accessToken,
    ExpiresIn: tokens.expiresIn,
    RefreshToken: tokens.refreshToken,
  });
  await storeData(USER_TOKENS, JSON.stringify(token));
};

/** Forgets her: at once in the app, then on the device. */
const reset = async (): Promise<void> => {
  const left = token;
  // Whoever comes next doesn't wait for what was asked about her.
  renewal = null;
  changes.cancel();
  hold(null);
  mayBeStored = false;
  endSession();
  const clearing = clearDevice(left);
  ending = Promise.allSettled([ending, clearing]);
  await clearing;
};

const clearDevice = async (left: SessionToken | null): Promise<void> => {
  if (!(await isDeviceOf(left))) return;
  // Whoever closes the app before that could be done leaves a note for the next start.
  await storeData(STORAGE_IDENTIFIERS.LEFT_PUSH_TOKEN, 'true');
  await deleteAllData();
};

/** Another of the browser's tabs may have signed her out, or somebody else in: what is there now isn't hers. */
const isDeviceOf = async (left: SessionToken | null): Promise<boolean> => {
  const stored = await readStoredToken();
  if (stored || !left?.isLogged) return isSameSignIn(stored, left);
  return getUserStateFromAsyncStorage().then(
    (state) => Boolean(state?.customerData?.id),
    () => true,
  );
};

const isSameSignIn = (one: SessionToken | null, other: SessionToken | null): boolean =>
  one?.RefreshToken === other?.RefreshToken;

/** The one owner of the bearer token. */
export const TokenManager = {
  getToken,
  updateTokenAsLoggedUser,
  reset,
  /** The token of this moment, whatever it is worth. */
  peek: (): SessionToken | null => token,
  /** Whether what the device keeps is this session's: browser tabs share it. */
  ownsDevice: async (): Promise<boolean> => isSameSignIn(await readStoredToken(), token),
  /** Whether another of them has signed her out, or somebody else in. */
  isReplaced: async (): Promise<boolean> => {
    const stored = await readStoredToken();
    return token !== null && !isSameSignIn(stored, token);
  },
  /** Tells how a session ends that the server refuses. */
  onSessionExpired: (expire: typeof expireSession): void => {
    expireSession = expire;
  },
};

const renew = async (): Promise<void> => {
  const isLatest = changes.watch();
  if (!token && mayBeStored) {
    const stored = await readStoredToken();
    if (!isLatest()) return;
    hold(stored);
  }
  const held = token;
  if (held && isUsable(held)) return;
  if (!held?.isLogged || !held.RefreshToken) return createGenericToken();

  const refresh = await revalidateCustomerToken(held.RefreshToken);
  if (!isLatest()) return;
  if (refresh.outcome === 'renewed') {
    const { AccessToken, ExpiresIn } = refresh.tokens;
    receive({ ...held, AccessToken, ExpiresIn });
    void keepRenewed(isLatest);
  } else if (refresh.outcome === 'refused') {
    ending = expireSession();
    await ending;
  }
  // Without an answer the old token stays: the request that wanted it fails, the session lasts.
};

/** Nobody waits for the device: a phone's secure store is slow. */
const keepRenewed = async (isLatest: () => boolean): Promise<void> => {
  const isKeptHere = await TokenManager.ownsDevice();
  if (isKeptHere && isLatest()) await storeData(USER_TOKENS, JSON.stringify(token));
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
