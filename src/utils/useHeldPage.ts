import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useLayoutEffect } from 'react';
import { isIos } from '@/config/constants';
import { showAlert } from '@/platform/dialog';
import { navigationRef, watchScreen } from '@/routes/navigationRef';
import { useBackKey } from './useBackKey';

interface Hold {
  flow: string;
  page: string;
  hasStepBelow: boolean;
}

/** A step may let go of a page while what lies around it doesn't. */
const holds = new Set<Hold>();

/** Whether something in a flow, which the key of its stack names, would be lost with it. */
export const isHeld = (flow?: string): boolean => [...holds].some((hold) => hold.flow === flow);

/** Whether something would be lost with the flows above the shop. */
export const isHeldAboveShop = (): boolean =>
  (navigationRef.current?.getRootState()?.routes ?? [])
    .slice(1)
    .some(({ state }) => isHeld(state?.key));

/** Whether something would be lost when a tab's first screen opens, which bears the tab's name. */
export const isHeldInTab = (screen: string): boolean => {
  const tabs = navigationRef.current?.getRootState()?.routes[0]?.state?.routes ?? [];
  return tabs.some(({ name, state }) => name === screen && isHeld(state?.key));
};

/** Whether she has filled in something anywhere, perhaps on another tab. Steps alone lose nothing. */
export const isAnythingHeld = (): boolean => [...holds].some(({ hasStepBelow }) => !hasStepBelow);

/** Sheets with something that she has filled in, or that await a code. They go with it as soon as another page opens. */
const sheets = new Set<object>();

export const isSheetHeld = (): boolean => sheets.size > 0;

export const useHeldSheet = (isHeldNow: boolean): void =>
  useLayoutEffect(() => {
    if (!isHeldNow) return;
    const sheet = {};
    sheets.add(sheet);
    return () => void sheets.delete(sheet);
  }, [isHeldNow]);

export const NOT_SENT = 'Se perderá lo que aún no has enviado.';

export const askToLeave = (leave: () => void, message = NOT_SENT): void =>
  showAlert({
    title: '¿Quieres salir de aquí?',
    message,
    buttons: [
      { text: 'Quedarme', style: 'cancel' },
      { text: 'Salir', onPress: leave },
    ],
  });

/** What was on its way may have gone, and led on, while she read the question. */
const askToClosePage = (close: () => void): void => {
  const isStillOpen = watchScreen();
  askToLeave(() => isStillOpen() && close());
};

/** The page's own way back, which asks as the back key does. Only what is filled in can be lost, not a step. */
export const leavePage = (page: string, leave: () => void): void =>
  [...holds].some((hold) => hold.page === page && !hold.hasStepBelow)
    ? askToClosePage(leave)
    : leave();

/**
 * While it is held, an iPhone's swipe doesn't take the page away, and a message that would asks first. So
 * does Android's back key, unless it has a step to go back to.
 */
export const useHeldPage = (isHeldNow: boolean, onStepBack?: () => void): void => {
  const navigation = use(NavigationContext);
  const page = use(NavigationRouteContext)?.key;
  const hasStepBelow = onStepBack !== undefined;

  useLayoutEffect(() => {
    if (!isHeldNow || !navigation || !page) return;
    const hold = { flow: navigation.getState().key, page, hasStepBelow };
    const isFree = () => ![...holds].some((each) => each.page === page);
    const settle = () => isIos && navigation.setOptions({ gestureEnabled: isFree() });
    holds.add(hold);
    settle();
    return () => {
      holds.delete(hold);
      settle();
    };
  }, [isHeldNow, navigation, page, hasStepBelow]);

  useBackKey(isHeldNow, () => {
    if (onStepBack) return onStepBack();
    // Whichever was held first: a step back loses nothing.
    if ([...holds].some((hold) => hold.page === page && hold.hasStepBelow)) return false;
    askToClosePage(() => navigation?.goBack());
  });
};
