import type { HomeData } from '@/domain/content';
import type { StoredUserState } from '@/domain/customer';
import { getFirstPicture } from '@/domain/media';
import { fetchPicture } from '@/platform/fetchPicture';
import { request } from './request';
import { type HomeAnswer, readHome } from './shopContent';
import type { SessionToken } from './tokenManager';

export type HomeAudience = 'member' | 'customer';

export const audienceOf = (
  { isLogged }: SessionToken,
  userState: StoredUserState | null,
): HomeAudience => (isLogged && userState?.isSocia ? 'member' : 'customer');

export const getHomeData = async (identifier: HomeAudience): Promise<HomeData> => {
  const answer = await request<HomeAnswer>({
    path: `/v1/api-composer/home?identifier=${encodeURIComponent(identifier)}`,
  });
  const home = readHome(answer);
  const picture = getFirstPicture(home);
  if (picture) fetchPicture(picture);
  return home;
};
