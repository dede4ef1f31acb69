import type { HostInstance } from 'react-native';

type Part = NonNullable<HostInstance['parentElement']>;

/** What moves under a finger by itself, as it is called natively. */
const WEB_PAGE = 'RN:RNCWebView';
const SCROLL_VIEW = 'RN:ScrollView';
/** It moves its text, or the mark in it. */
const FIELD = 'RN:TextInput';
/** Another sheet, say, which was opened from this one. */
const WINDOW = 'RN:ModalHostView';

/**
 * Whether a finger that came down on `target` lies in a part of the `panel` that it moves, a list for
 * instance. Were the panel to take it, that part would never get it back.
 */
export const movesByItself = (target: HostInstance, panel: HostInstance | null): boolean => {
  for (let part: Part | null = target; part && part !== panel; part = part.parentElement) {
    if ([WEB_PAGE, FIELD, WINDOW].includes(part.tagName)) return true;
    if (part.tagName === SCROLL_VIEW && canScroll(part)) return true;
  }
  return false;
};

/** Either way: a finger that turns pages sideways goes down a little, too. */
const canScroll = ({ scrollWidth, clientWidth, scrollHeight, clientHeight }: Part) =>
  scrollWidth > clientWidth || scrollHeight > clientHeight;
