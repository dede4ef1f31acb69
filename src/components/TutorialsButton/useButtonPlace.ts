import { useWindowDimensions } from 'react-native';
import { SHORT_SCREEN, TAB_BAR_HEIGHT, TOUCH_TARGET } from '@/theme/controlSizes';
import { useTakenRoom } from '@/utils/floatingRoom';

/** Above the tab bar. */
const BOTTOM = 80;
/** Between a screen's own buttons and the floating one. */
const ABOVE_FOOTER = 15;

export const BUTTON_HEIGHT = 62;

/** On a low screen, a form's own button stands where this one floats elsewhere. */
const isLow = (windowHeight: number) => windowHeight < SHORT_SCREEN;

/** Above the edge of the window, where nothing is to be kept free. */
export const bottomOverFlows = (windowHeight: number): number =>
  isLow(windowHeight) ? ABOVE_FOOTER : BOTTOM;

/** Where the tutorials' button floats: in the shop, with its tabs, or over a flow. */
export const useButtonPlace = ({ isInShop }: { isInShop: boolean }) => {
  const taken = useTakenRoom();
  const { height } = useWindowDimensions();
  // Beside forms and buttons it keeps to the margin, so that it covers none of them.
  const isAtEdge = taken > 0 || !isInShop || isLow(height);
  return {
    isAtEdge,
    right: isAtEdge ? 0 : 10,
    width: isAtEdge ? TOUCH_TARGET : 60,
    height: BUTTON_HEIGHT,
    bottom: Math.max(
      isInShop ? BOTTOM : bottomOverFlows(height),
      taken + ABOVE_FOOTER + (isInShop ? TAB_BAR_HEIGHT : 0),
    ),
  };
};
