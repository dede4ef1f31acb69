import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface ShareOptionProps {
  /** A disc of 40 to 45 points. */
  icon: ReactNode;
  label: string;
  onPress: () => void;
  disabled?: boolean;
  testID?: string;
  /** Stands at the right end, and takes presses of its own. */
  children?: ReactNode;
}

/** One way to pass something on, as a row of its own. */
export const ShareOption = ({ icon, label, children, ...props }: ShareOptionProps) => (
  <View style={styles.row}>
    <Pressable
      {...props}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.option, pressed && styles.pressed]}
    >
      <View style={styles.icon}>{icon}</View>
      <Text category="b2">{label}</Text>
    </Pressable>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    borderRadius: 4,
  },
  // The labels stand in line, however large the discs.
  icon: { width: 45, alignItems: 'center' },
  pressed: { backgroundColor: Colors.GRAY_200 },
});
