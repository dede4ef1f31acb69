import { forgetAnalyticsUser } from '@/utils/analytics';
import { CrashReporter } from '@/utils/crashReporter';
import { cartResetState } from './cart/cartSlice';
import { loginResetState } from './login/loginSlice';
import { stateStore } from './store';
import { userResetState } from './user/userSlice';

/** Empties everything that belongs to the person who was signed in. */
export const resetUserAppState = (): void => {
  if (stateStore.getState().user.customerId) {
    forgetAnalyticsUser();
    void CrashReporter.setUser({ customerId: '' });
  }
  for (const reset of [loginResetState, userResetState, cartResetState]) {
    stateStore.dispatch(reset());
  }
};
