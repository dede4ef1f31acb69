import { forgetAnalyticsUser } from '@/utils/analytics';
import { CrashReporter } from '@/utils/crashReporter';
import { stateStore } from './store';

/** Empties everything that belongs to the person who was signed in. */
export const resetUserAppState = (): void => {
  if (stateStore.getState().user.customerId) {
    forgetAnalyticsUser();
    void CrashReporter.setUser({ customerId: '' });
  }
  for (const type of ['login/loginResetState', 'user/userResetState', 'cart/cartResetState']) {
    stateStore.dispatch({ type });
  }
};
