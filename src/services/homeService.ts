import { services } from '@/config/buildSettings';
import type { HomeData } from '@/domain/content';
import { getFirstPicture } from '@/domain/media';
import { fetchPicture } from '@/platform/fetchPicture';
import { fetcher } from './fetcher';

export type HomeAudience = 'member' | 'customer';

export const getHomeData = async (identifier: HomeAudience): Promise<HomeData> => {
  const response = await fetcher(
    `${services.url}/v1/api-composer/home?identifier=${encodeURIComponent(identifier)}`,
  );
  if (!response.ok) throw new Error(`Failure getting home: ${response.status}`);
  const home: HomeData = await response.json();
  const picture = getFirstPicture(home);
  if (picture) fetchPicture(picture);
  return home;
};
