import { useState } from 'react';
import { type NativeSyntheticEvent, Platform, type TargetedEvent } from 'react-native';

const isFromKeyboard = ({ target }: NativeSyntheticEvent<TargetedEvent>) => {
  const element: unknown = target;
  return Platform.OS !== 'web' || (element instanceof Element && element.matches(':focus-visible'));
};

/** A click focuses a control too, but only who moves by keyboard needs to see where she is. */
export const useKeyboardFocus = () => {
  const [isFocused, setFocused] = useState(false);
  return {
    isFocused,
    focusEvents: {
      onFocus: (event: NativeSyntheticEvent<TargetedEvent>) => setFocused(isFromKeyboard(event)),
      onBlur: () => setFocused(false),
    },
  };
};
