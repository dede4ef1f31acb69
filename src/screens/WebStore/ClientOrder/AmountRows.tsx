import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface AmountRowsProps {
  rows: { label: string; amount: string; isStrong?: boolean }[];
}

/** Amounts below each other, each with what it is. */
export const AmountRows = ({ rows }: AmountRowsProps) => (
  <View style={styles.rows}>
    {rows.map(({ label, amount, isStrong = false }) => (
      <View key={label} style={styles.row}>
        <Text category={isStrong ? 'b9' : 'b2'} style={[styles.label, !isStrong && styles.quiet]}>
          {label}
        </Text>
        <Text category={isStrong ? 'b11' : 'b9'}>{amount}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  rows: { gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  label: { flexShrink: 1 },
  quiet: { color: Colors.GRAY_800 },
});
