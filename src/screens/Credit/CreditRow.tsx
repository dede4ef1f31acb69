import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface CreditRowProps {
  label: string;
  value: ReactNode;
  /** What she looks for first. */
  isMain?: boolean;
}

/** A label with its value at the other end of the line. */
export const CreditRow = ({ label, value, isMain = false }: CreditRowProps) => (
  <View accessible style={styles.row}>
    <Text category="b5" style={styles.label}>
      {label}
    </Text>
    <Text category={isMain ? 'b10' : 'b9'} style={[styles.value, isMain && styles.main]}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 16, paddingVertical: 4 },
  label: { flex: 1, color: Colors.GRAY_800 },
  value: {
    flexShrink: 1,
    textAlign: 'right',
    fontVariant: ['tabular-nums'],
    color: Colors.GRAY_800,
  },
  main: { color: Colors.TEXT_BLACK_500 },
});
