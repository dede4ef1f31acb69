// A page has no splash of the system's: the first thing drawn is the app itself.
export const keepSplashScreen = (): void => {};
export const hideSplashScreen = (): void => {};
