import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { isPage } from '@/routes/places';
import { Routes } from '@/routes/routes';

const MOST = 20;

const isLookedThrough = (route: { name: string }) => isPage(route) || route.name === Routes.Search;

/**
 * Every page below the open one takes memory and time. Whoever looks up one number after the other, all
 * morning long, goes back through the latest of them, and then to where she began.
 */
export const latestPages = <State extends NavigationState, Action extends NavigationAction>({
  getStateForAction,
}: Router<State, Action>): Partial<Router<State, Action>> => ({
  getStateForAction: (state, action, options) => {
    const spare = state.routes.length - MOST;
    if (spare <= 0) return getStateForAction(state, action, options);
    const routes = state.routes.filter(
      (route, place) => place === 0 || place > spare || !isLookedThrough(route),
    );
    return getStateForAction({ ...state, routes, index: routes.length - 1 }, action, options);
  },
});
