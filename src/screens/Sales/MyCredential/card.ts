import type { ViewStyle } from 'react-native';

/** Both sides of the member's card. */
export const card: ViewStyle = { width: 328, maxWidth: '100%', borderRadius: 8 };
