import { followAppLink } from '@/navigation/deepLinks';
import { startUp } from '@/navigation/startUp';
import { MobileServices } from '@/platform/mobileServices';
import { registerApp } from '@/platform/registerApp';
import { keepSplashScreen } from '@/platform/splashScreen';
import { onPageLink } from '@/platform/webPageLinks';
import { onAppLink } from '@/routes/appLinks';
import { registerBackgroundNotificationHandler } from '@/services/pushMessaging';
import { TokenManager } from '@/services/tokenManager';
import { resetUserAppState } from '@/state/session/resetUserAppState';
import { stateStore } from '@/state/store';
import { openPageLink } from '@/utils/links';
import { App } from './App';

keepSplashScreen();
onPageLink(openPageLink);
onAppLink(followAppLink);
TokenManager.onSessionExpired(resetUserAppState);
MobileServices.updateServicesStatus();
registerBackgroundNotificationHandler();

// Errors stay visible; the rest of the debug log is for development.
if (!__DEV__) {
  console.info = () => {};
  console.warn = () => {};
}

registerApp(App, stateStore.dispatch(startUp()));
