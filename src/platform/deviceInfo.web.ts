import app from './appVersion.json';
import type { DeviceInfo } from './deviceInfoTypes';

export const getAppVersion: DeviceInfo['getAppVersion'] = () => app.version;
export const getBuildNumber: DeviceInfo['getBuildNumber'] = () => String(app.build);
/** Browsers keep it to themselves. */
export const getIPAddress: DeviceInfo['getIPAddress'] = async () => '-';
