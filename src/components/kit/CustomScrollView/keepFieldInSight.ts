import { type ScrollView, TextInput } from 'react-native';

const MARGIN = 24;

/** Scrolls a page that the keyboard has made smaller, so that it doesn't hide the field in use. */
export const keepFieldInSight = (page: ScrollView | null): void => {
  const frame = page?.getNativeScrollRef();
  const field: ReturnType<typeof TextInput.State.currentlyFocusedInput> | null =
    TextInput.State.currentlyFocusedInput();
  if (!page || !frame || !field || !frame.contains(field)) return;
  const hidden =
    field.getBoundingClientRect().bottom + MARGIN - frame.getBoundingClientRect().bottom;
  if (hidden > 0) page.scrollTo({ y: frame.scrollTop + hidden });
};
