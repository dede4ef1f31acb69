import { useWindowDimensions } from 'react-native';
import { SHORT_SCREEN, TAB_BAR_HEIGHT, TOUCH_TARGET } from '@/theme/controlSizes';
import { useTakenRoom } from '@/utils/floatingRoom';

/** Above the tab bar. */
const BOTTOM = 80;
/** Between a screen's own buttons and the floating one. */
const ABOVE_FOOTER = 15;

/** Where the tutorials' button floats: in the shop, with its tabs, or over a flow. */
export const useButtonPlace = ({ isInShop }: { isInShop: boolean }) => {
  const taken = useTakenRoom();
  // There a form's own button stands where this one floats.
  const isShort = useWindowDimensions().height < SHORT_SCREEN;
  // Beside forms and buttons it keeps to the margin, so that it covers none of them.
  const isAtEdge = taken > 0 || !isInShop || isShort;
  return {
    isAtEdge,
    right: isAtEdge ? 0 : 10,
    width: isAtEdge ? TOUCH_TARGET : 60,
    height: 62,
    bottom: Math.max(
      isShort && !isInShop ? ABOVE_FOOTER : BOTTOM,
      taken + ABOVE_FOOTER + (isInShop ? TAB_BAR_HEIGHT : 0),
    ),
  };
};
