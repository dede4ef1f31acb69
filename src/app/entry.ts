import { followAppLink } from '@/navigation/deepLinks';
import { MobileServices } from '@/platform/mobileServices';
import { followOtherTabs } from '@/platform/otherTabs';
import { registerApp } from '@/platform/registerApp';
import { keepSplashScreen } from '@/platform/splashScreen';
import { onPageLink } from '@/platform/webPageLinks';
import { onAppLink } from '@/routes/appLinks';
import { registerBackgroundNotificationHandler } from '@/services/pushMessaging';
import { TokenManager } from '@/services/tokenManager';
import { expireSession } from '@/state/session/sessionEnd';
import { stateStore } from '@/state/store';
import { openPageLink } from '@/utils/links';
import { USER_TOKENS } from '@/utils/storage';
import { App } from './App';
import { startUp } from './startUp';

keepSplashScreen();
onPageLink(openPageLink);
onAppLink(followAppLink);
TokenManager.onSessionExpired(expireSession);
followOtherTabs(USER_TOKENS, TokenManager.isReplaced);
MobileServices.updateServicesStatus();
registerBackgroundNotificationHandler();

// Errors stay visible; the rest of the debug log is for development.
if (!__DEV__) {
  console.info = () => {};
  console.warn = () => {};
}

registerApp(App, stateStore.dispatch(startUp()));
