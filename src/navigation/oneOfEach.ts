import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/**
 * For the root stack: the shop and every flow are there once. Whoever goes to one that lies below
 * comes back to it, and what was above is closed.
 */
export const oneOfEach = <State extends NavigationState, Action extends NavigationAction>({
  getStateForAction,
}: Router<State, Action>): Partial<Router<State, Action>> => ({
  getStateForAction: (state, action, options) =>
    getStateForAction(
      state,
      action.type === 'NAVIGATE'
        ? { ...action, payload: { ...action.payload, pop: true } }
        : action,
      options,
    ),
});
