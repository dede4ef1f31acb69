import {
  type CommonNavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type Router,
  StackRouter,
  type TabActionType,
  type TabNavigationState,
} from '@react-navigation/native';

type TabRouter = Router<TabNavigationState<ParamListBase>, TabActionType | CommonNavigationAction>;

/**
 * For tabs in a browser. One that a reload has restored isn't drawn before she goes there, and its stack
 * would then show the screens from before in place of the one that it is opened for. So it has these from
 * the start, and opens the new one above them.
 */
export const restoredStacks = (router: TabRouter): TabRouter => ({
  ...router,
  getRehydratedState: (restored, options) => {
    const state = router.getRehydratedState(restored, options);
    if (restored.stale === false) return state;
    const routes = state.routes.map((route, index) =>
      index !== state.index && route.state && route.state.stale !== false
        ? { ...route, state: beginStack(route.state) }
        : route,
    );
    return { ...state, routes };
  },
});

const beginStack = ({ routes }: PartialState<NavigationState>) => {
  const routeNames = routes.map(({ name }) => name);
  const options = { routeNames, routeParamList: {}, routeGetIdList: {} };
  return StackRouter({}).getRehydratedState({ routes }, options);
};
