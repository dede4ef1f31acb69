import { Platform } from 'react-native';

/** Tells a screen reader that a button stays pressed. Phones call that selected, and know no other word. */
export const pressedState = (isPressed: boolean) =>
  Platform.OS === 'web' ? { 'aria-pressed': isPressed } : { 'aria-selected': isPressed };
