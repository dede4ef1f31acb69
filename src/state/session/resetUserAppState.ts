import { forgetCardCustomer } from '@/platform/cardPayments';
import { cartResetState } from '@/state/cart/cartSlice';
import { loginResetState } from '@/state/login/loginSlice';
import { stateStore } from '@/state/store';
import { userResetState } from '@/state/user/userSlice';
import { forgetAnalyticsUser } from '@/utils/analytics';
import { CrashReporter } from '@/utils/crashReporter';

/** Empties everything that belongs to the person who was signed in. */
export const resetUserAppState = (): void => {
  if (stateStore.getState().user.customerId) {
    forgetAnalyticsUser();
    void CrashReporter.forgetUser();
  }
  forgetCardCustomer();
  for (const reset of [loginResetState, userResetState, cartResetState]) {
    stateStore.dispatch(reset());
  }
};
