import type { HostInstance } from 'react-native';

type Part = NonNullable<HostInstance['parentElement']>;

/** What moves under a finger by itself, as it is called natively. */
const WEB_PAGE = 'RN:RNCWebView';
const SCROLL_VIEW = 'RN:ScrollView';

/**
 * Whether a finger that came down on `target` lies in a page or a list of the `panel` that can scroll.
 * Were the panel to take it, they would never get it back.
 */
export const isInScroller = (target: HostInstance, panel: HostInstance | null): boolean => {
  for (let part: Part | null = target; part && part !== panel; part = part.parentElement) {
    if (part.tagName === WEB_PAGE) return true;
    if (part.tagName === SCROLL_VIEW && canScroll(part)) return true;
  }
  return false;
};

/** Either way: a finger that turns pages sideways goes down a little, too. */
const canScroll = ({ scrollWidth, clientWidth, scrollHeight, clientHeight }: Part) =>
  scrollWidth > clientWidth || scrollHeight > clientHeight;
