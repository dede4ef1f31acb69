import * as SplashScreen from 'expo-splash-screen';

/** Keeps the system's splash picture until the app has something to show. */
export const keepSplashScreen = (): void => {
  SplashScreen.setOptions({ fade: true, duration: 300 });
  void SplashScreen.preventAutoHideAsync().catch(() => {});
};

export const hideSplashScreen = (): void => SplashScreen.hide();
