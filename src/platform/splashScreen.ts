import * as SplashScreen from 'expo-splash-screen';
import { Platform } from 'react-native';

/** Keeps the system's splash picture until the app has something to show. */
export const keepSplashScreen = (): void => {
  // Android 12 and 13 would fade it, too, and end the app if she leaves just then.
  if (Platform.OS === 'ios') SplashScreen.setOptions({ fade: true, duration: 300 });
  void SplashScreen.preventAutoHideAsync().catch(() => {});
};

export const hideSplashScreen = (): void => SplashScreen.hide();
