import { PLATFORM } from '@/config/constants';
import { APP_GALLERY_APP_URL, APP_STORE_APP_URL, PLAY_STORE_APP_URL } from '@/config/links';
import type { AppVersionEntry } from '@/config/remoteConfig';
import { getAppVersion } from '@/platform/deviceInfo';
import { MobileServices } from '@/platform/mobileServices';

const numbersOf = (version: string) => {
  const [major = Number.NaN, minor = Number.NaN, patch = Number.NaN] = version
    .split('.')
    .map(Number);
  return [major, minor, patch];
};

/** An incomplete number is never newer. */
const isNewer = ({ number }: AppVersionEntry) => {
  const installed = numbersOf(getAppVersion());
  const published = numbersOf(number);
  if (published.some(Number.isNaN)) return false;
  const difference = published.map((part, index) => part - (installed[index] ?? 0)).find(Boolean);
  return difference !== undefined && difference > 0;
};

/** Whether the customer must update before she goes on. */
export const isForceUpdate = (versions: AppVersionEntry[]): boolean =>
  versions.some(
    (version) => version.force_update && isNewer(version) && version.os.includes(PLATFORM),
  );

export const isSimpleUpdate = (versions: AppVersionEntry[]): boolean =>
  versions.some((version) => !version.force_update && isNewer(version));

/** The app's page in the store that this phone has. */
export const getStoreURL = (): string => {
  const androidStore = MobileServices.useGoogle() ? PLAY_STORE_APP_URL : APP_GALLERY_APP_URL;
  return PLATFORM === 'ios' ? APP_STORE_APP_URL : androidStore;
};
