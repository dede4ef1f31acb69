import { AccessibilityInfo, Platform } from 'react-native';

/**
 * Says a text to whoever uses a screen reader. Phones know nothing of alerts, and next to nothing of live
 * regions, while browsers say those by themselves.
 */
export const speak = (text: string): void => {
  if (Platform.OS === 'web') return;
  // An iPhone would drop it for the name of what she has just pressed.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
};
