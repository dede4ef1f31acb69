import {
  getBuildNumber as getBuild,
  getIpAddress,
  getVersion,
  isTablet as isDeviceTablet,
} from 'react-native-device-info';
import type { DeviceInfo } from './deviceInfoTypes';

export const getAppVersion: DeviceInfo['getAppVersion'] = () => getVersion();
export const getBuildNumber: DeviceInfo['getBuildNumber'] = () => getBuild();
export const getIPAddress: DeviceInfo['getIPAddress'] = async () => {
  const address = await getIpAddress();
  return address && address !== 'unknown' && address !== '0.0.0.0' ? address : '-';
};
export const isTablet: DeviceInfo['isTablet'] = () => isDeviceTablet();
