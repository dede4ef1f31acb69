import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';
import type { DevicePosition, LocationOptions } from './locationTypes';

/** The position on iOS and on Android with Google's services. */
export const findGooglePosition = async ({
  enableHighAccuracy,
  maximumAge,
  showLocationDialog = true,
  forceRequestLocation,
}: LocationOptions): Promise<DevicePosition> => {
  const known = maximumAge ? await getLastKnownPositionAsync({ maxAge: maximumAge }) : null;
  if (known) return known;

  const accuracy = enableHighAccuracy ? Accuracy.High : Accuracy.Balanced;
  const find = (mayShowUserSettingsDialog: boolean) =>
    getCurrentPositionAsync({ accuracy, mayShowUserSettingsDialog });
  try {
    return await find(showLocationDialog);
  } catch (error) {
    if (!showLocationDialog || !forceRequestLocation) throw error;
    return find(false);
  }
};
