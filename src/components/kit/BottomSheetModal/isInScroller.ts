import type { HostInstance } from 'react-native';

/** What moves under a finger by itself, as it is called natively. */
const WEB_PAGE = 'RN:RNCWebView';
const SCROLL_VIEW = 'RN:ScrollView';

/**
 * Whether a finger that came down on `target` lies in a page or a list of the `panel` that can scroll.
 * Were the panel to take it, they would never get it back.
 */
export const isInScroller = (target: HostInstance, panel: HostInstance | null): boolean => {
  for (
    let part: typeof target.parentElement = target;
    part && part !== panel;
    part = part.parentElement
  ) {
    if (part.tagName === WEB_PAGE) return true;
    if (part.tagName === SCROLL_VIEW && part.scrollHeight > part.clientHeight) return true;
  }
  return false;
};
