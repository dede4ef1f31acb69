import type {
  CommonNavigationAction,
  ParamListBase,
  Router,
  TabActionType,
  TabNavigationState,
} from '@react-navigation/native';

type State = TabNavigationState<ParamListBase>;
type TabRouter = Router<State, TabActionType | CommonNavigationAction>;

/**
 * For tabs in a browser, whose "back" leads to what was on screen before, tab or not: every change of tab
 * is remembered, also to one that has been open before. Each counts twice. After a single one, the
 * container would take a step back within the tab that is open, instead of showing the one before.
 */
export const everyVisit = (router: TabRouter): TabRouter => {
  const visit = <After extends ReturnType<TabRouter['getStateForAction']>>(
    before: State,
    after: After,
  ): After => {
    const open = after?.index === undefined ? undefined : after.routes[after.index];
    if (!after || !open?.key) return after;
    if (after.index === before.index) return { ...after, history: before.history };
    const entry = { type: 'route' as const, key: open.key };
    return { ...after, history: [...before.history, entry, entry] };
  };

  return {
    ...router,
    getStateForRouteFocus: (state, key) => visit(state, router.getStateForRouteFocus(state, key)),
    getStateForRouteNamesChange: (state, options) => {
      const after = router.getStateForRouteNamesChange(state, options);
      const open = after.routes[after.index]?.key ?? '';
      const isThere = (key: string) => after.routes.some((route) => route.key === key);
      // As long as before: the browser would take less for a step back.
      const history = state.history.map((entry) =>
        isThere(entry.key) ? entry : { ...entry, key: open },
      );
      return { ...after, history };
    },
    getStateForAction: (state, action, options) => {
      const after = router.getStateForAction(state, action, options);
      // Nothing else jumps but who returns to the tab before.
      const isReturn =
        action.type === 'JUMP_TO' &&
        state.history.at(-3)?.key === state.routes[after?.index ?? -1]?.key;
      if (action.type !== 'GO_BACK' && !isReturn) return visit(state, after);
      const history = state.history.slice(0, -2);
      const index = state.routes.findIndex(({ key }) => key === history.at(-1)?.key);
      return index < 0 ? null : { ...state, history, index };
    },
  };
};
