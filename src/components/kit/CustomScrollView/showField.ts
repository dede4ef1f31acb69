import { createContext, type RefObject } from 'react';
import { type HostInstance, Keyboard, Platform, type ScrollView } from 'react-native';

/** The page that lies around. */
export const Page = createContext<RefObject<ScrollView | null> | undefined>(undefined);

/** What stands above a field, and what is wrong with it below. */
const LABEL = 64;
const MESSAGE = 32;

/** Sends her to a field that she has to mend. On phones only text takes the focus, and brings itself into sight. */
export const showField = (
  page: ScrollView | null | undefined,
  field: HostInstance,
  isTyped: boolean,
): void => {
  // The field before would keep it, over the list that this one opens.
  if (!isTyped) Keyboard.dismiss();
  field.focus();
  const frame = Platform.OS === 'web' ? undefined : page?.getNativeScrollRef();
  if (!page || !frame?.contains(field)) return;
  const { top, bottom } = field.getBoundingClientRect();
  const shown = frame.getBoundingClientRect();
  if (top - LABEL >= shown.top && bottom + MESSAGE <= shown.bottom) return;
  page.scrollTo({ y: frame.scrollTop + top - LABEL - shown.top });
};
