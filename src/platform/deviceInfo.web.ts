import app from './appIdentity.json';
import type { DeviceInfo } from './deviceInfoTypes';

export const getAppVersion: DeviceInfo['getAppVersion'] = () => app.version;
export const getBuildNumber: DeviceInfo['getBuildNumber'] = () => String(app.build);
/** Browsers keep it to themselves. */
export const getIPAddress: DeviceInfo['getIPAddress'] = async () => '-';
/** The page shows wider windows a phone's column. */
export const isTablet: DeviceInfo['isTablet'] = () => {
  const { innerWidth: width, innerHeight: height } = globalThis;
  return Math.min(width, height) >= 600 && width <= 1024;
};
