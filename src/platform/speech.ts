import { AccessibilityInfo, Platform } from 'react-native';

/** Without a connection, several things fail at once, and with the same words. */
const SAME_MOMENT_MS = 500;
let last = { text: '', at: 0 };

/**
 * Says a text to whoever uses a screen reader. Phones know nothing of alerts, and next to nothing of live
 * regions, while browsers say those by themselves.
 */
export const speak = (text: string): void => {
  if (Platform.OS === 'web') return;
  const now = Date.now();
  const isSaid = text === last.text && now - last.at < SAME_MOMENT_MS;
  last = { text, at: now };
  if (isSaid) return;
  // An iPhone would drop it for the name of what she has just pressed.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
};
