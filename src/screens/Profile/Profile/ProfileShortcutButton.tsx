import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { card } from '@/theme/surfaces';

interface ProfileShortcutButtonProps {
  text: string;
  onPress: () => void;
  icon: ReactNode;
  /** Where the text stands: under the icon, or beside it. */
  type?: 'vertical' | 'horizontal';
  testID?: string;
}

/** A tile of the header. The tiles of a row share its width. */
export const ProfileShortcutButton = ({
  text,
  onPress,
  icon,
  type = 'vertical',
  testID,
}: ProfileShortcutButtonProps) => (
  <Pressable
    role="button"
    testID={testID}
    style={({ pressed }) => [styles.tile, styles[type], pressed && styles.pressed]}
    onPress={onPress}
  >
    {icon}
    <Text category="b17" numberOfLines={2} style={styles.text}>
      {text}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  tile: {
    ...card,
    flex: 1,
    alignItems: 'center',
    gap: 8,
  },
  vertical: { minHeight: 104, paddingVertical: 16, paddingHorizontal: 2 },
  horizontal: { minHeight: 56, flexDirection: 'row', justifyContent: 'center', padding: 8 },
  pressed: { opacity: 0.7 },
  text: { textAlign: 'center' },
});
