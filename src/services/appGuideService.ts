import { CONOCE_TU_APP_URL } from '@/config/buildSettings';
import { defaultAppGuide } from '@/config/defaultAppGuide';
import type { AppInfoContent } from '@/domain/content';
import { getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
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
  storeRecord(STORAGE_IDENTIFIERS.APP_INFO_CONTENT, guide);

const getStoredGuide = () => getRecord<AppInfoContent>(STORAGE_IDENTIFIERS.APP_INFO_CONTENT);

const getStoredOrBuiltIn = async (): Promise<AppInfoContent> => {
  const stored = await getStoredGuide();
  if (!stored) void storeGuide(defaultAppGuide);
  return stored ?? defaultAppGuide;
};
