import { startUp } from '@/navigation/startUp';
import { MobileServices } from '@/platform/mobileServices';
import { registerApp } from '@/platform/registerApp';
import { keepSplashScreen } from '@/platform/splashScreen';
import { registerBackgroundNotificationHandler } from '@/services/pushMessaging';
import { TokenManager } from '@/services/tokenManager';
import { resetUserAppState } from '@/state/resetUserAppState';
import { stateStore } from '@/state/store';
import { App } from './App';

keepSplashScreen();
TokenManager.onSessionExpired(resetUserAppState);
MobileServices.updateServicesStatus();
registerBackgroundNotificationHandler();

// Errors stay visible; the rest of the debug log is for development.
if (!__DEV__) {
  console.info = () => {};
  console.warn = () => {};
}

registerApp(App, stateStore.dispatch(startUp()));
