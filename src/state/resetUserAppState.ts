import { stateStore } from './store';

/** Empties everything that belongs to the person who was signed in. */
export const resetUserAppState = (): void => {
  for (const type of ['login/loginResetState', 'user/userResetState', 'cart/cartResetState']) {
    stateStore.dispatch({ type });
  }
};
