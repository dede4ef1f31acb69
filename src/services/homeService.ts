import { services } from '@/config/buildSettings';
import type { HomeData } from '@/domain/content';
import type { StoredUserState } from '@/domain/customer';
import { getFirstPicture } from '@/domain/media';
import { fetchPicture } from '@/platform/fetchPicture';
import { fetcher } from './fetcher';
import type { SessionToken } from './tokenManager';

export type HomeAudience = 'member' | 'customer';

export const audienceOf = (
  { isLogged }: SessionToken,
  userState: StoredUserState | null,
): HomeAudience => (isLogged && userState?.isSocia ? 'member' : 'customer');

let ahead: { identifier: HomeAudience; answer: Promise<HomeData> } | undefined;

/** Asks before there is anybody to answer. */
export const requestHomeAhead = (identifier: HomeAudience): void => {
  const answer = request(identifier);
  answer.catch(() => {});
  ahead = { identifier, answer };
};

export const getHomeData = (identifier: HomeAudience): Promise<HomeData> => {
  const requested = ahead;
  ahead = undefined;
  return requested?.identifier === identifier ? requested.answer : request(identifier);
};

const request = async (identifier: HomeAudience): Promise<HomeData> => {
  const response = await fetcher(
    `${services.url}/v1/api-composer/home?identifier=${encodeURIComponent(identifier)}`,
  );
  if (!response.ok) throw new Error(`Failure getting home: ${response.status}`);
  const home: HomeData = await response.json();
  const picture = getFirstPicture(home);
  if (picture) fetchPicture(picture);
  return home;
};
