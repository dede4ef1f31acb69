import { Platform, View } from 'react-native';

/**
 * Browsers know no `hitSlop`. There this part of a control, which nobody sees, takes the touches
 * beside it; it needs no room.
 */
export const TouchMargin = ({ size = 12 }: { size?: number }) =>
  Platform.OS === 'web' && <View style={{ position: 'absolute', inset: -size }} />;
