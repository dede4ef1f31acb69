import { getMessaging, requestPermission } from '@react-native-firebase/messaging';
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import type { DevicePermissions } from './permissionsTypes';
import { askInTurn } from './permissionTurns';

// iOS; Android and browsers have files of their own.

export const checkLocationPermission: DevicePermissions['checkLocationPermission'] = async () =>
  (await getForegroundPermissionsAsync()).granted;

/** While she is asked, a second question would take the answer to the first. */
export const requestLocationPermission: DevicePermissions['requestLocationPermission'] = async () =>
  (await askInTurn(requestForegroundPermissionsAsync)).granted;

export const hasStoragePermission: DevicePermissions['hasStoragePermission'] = async () => true;

export const requestNotificationPermission: DevicePermissions['requestNotificationPermission'] =
  () => requestPermission(getMessaging());
