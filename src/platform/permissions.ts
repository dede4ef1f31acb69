import { getMessaging, requestPermission } from '@react-native-firebase/messaging';
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import type { DevicePermissions } from './permissionsTypes';

// iOS; Android and browsers have files of their own.

export const checkLocationPermission: DevicePermissions['checkLocationPermission'] = async () =>
  (await getForegroundPermissionsAsync()).granted;

export const requestLocationPermission: DevicePermissions['requestLocationPermission'] = async () =>
  (await requestForegroundPermissionsAsync()).granted;

export const hasStoragePermission: DevicePermissions['hasStoragePermission'] = async () => true;

export const requestNotificationPermission: DevicePermissions['requestNotificationPermission'] =
  () => requestPermission(getMessaging());
