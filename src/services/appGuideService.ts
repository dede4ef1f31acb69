import { CONOCE_TU_APP_URL } from '@/config/buildSettings';
import { defaultAppGuide } from '@/config/defaultAppGuide';
import type { AppInfoContent } from '@/domain/content';
import { getData, STORAGE_IDENTIFIERS, storeData } from '@/utils/storage';
import { request } from './request';

/**
 * Brings the stored guide up to date and answers it. Whatever goes wrong, the guide that the device
 * already has stays; the built-in one stands in until a first one arrives.
 */
export const getAppTutorialInformation = async (): Promise<AppInfoContent> => {
  try {
    const guide = await request<AppInfoContent>({ path: CONOCE_TU_APP_URL });
    await storeGuide(guide);
    return guide;
  } catch {
    return getStoredOrBuiltIn();
  }
};

/** The guide that the device has, or the newest where it has none yet. */
export const getAppGuide = async (): Promise<AppInfoContent> =>
  (await getStoredGuide()) ?? getAppTutorialInformation();

const storeGuide = (guide: AppInfoContent) =>
  storeData(STORAGE_IDENTIFIERS.APP_INFO_CONTENT, JSON.stringify(guide));

const getStoredGuide = async (): Promise<AppInfoContent | null> => {
  try {
    const stored = await getData(STORAGE_IDENTIFIERS.APP_INFO_CONTENT);
    return stored ? JSON.parse(stored) : null;
  } catch {
    // An unreadable guide is replaced like a missing one.
    return null;
  }
};

const getStoredOrBuiltIn = async (): Promise<AppInfoContent> => {
  const stored = await getStoredGuide();
  if (!stored) void storeGuide(defaultAppGuide);
  return stored ?? defaultAppGuide;
};
