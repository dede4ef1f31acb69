import { CONOCE_TU_APP_URL, services } from '@/config/buildSettings';
import { defaultAppGuide } from '@/config/defaultAppGuide';
import type { AppInfoContent, HomeData } from '@/domain/content';
import { getData, STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';
import { fetcher } from './fetcher';

export type HomeAudience = 'member' | 'customer';

export const getHomeData = async (identifier: HomeAudience): Promise<HomeData> => {
  const response = await fetcher(
    `${services.url}/v1/api-composer/home?identifier=${encodeURIComponent(identifier)}`,
  );
  if (!response.ok) throw new Error(`Failure getting home: ${response.status}`);
  return response.json();
};

/**
 * Brings the stored guide up to date and answers it. Whatever goes wrong, the guide that the device
 * already has stays; the built-in one stands in until a first one arrives.
 */
export const getAppTutorialInformation = async (): Promise<AppInfoContent> => {
  try {
    const response = await fetcher(CONOCE_TU_APP_URL);
    if (!response.ok) return await getStoredGuide();
    const guide: AppInfoContent = await response.json();
    await storeGuide(guide);
    return guide;
  } catch {
    return getStoredGuide();
  }
};

const storeGuide = (guide: AppInfoContent) =>
  storeData(STORAGE_IDENTIFIERS.APP_INFO_CONTENT, JSON.stringify(guide));

const getStoredGuide = async (): Promise<AppInfoContent> => {
  try {
    const stored = await getData(STORAGE_IDENTIFIERS.APP_INFO_CONTENT);
    if (stored) return JSON.parse(stored);
  } catch {
    // An unreadable guide is replaced like a missing one.
  }
  void storeGuide(defaultAppGuide);
  return defaultAppGuide;
};
