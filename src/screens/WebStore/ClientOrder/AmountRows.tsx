import { StyleSheet, View } from 'react-native';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';

interface AmountRowsProps {
  rows: { label: string; amount: string; isStrong?: boolean }[];
}

/** Amounts below each other, each with what it is. */
export const AmountRows = ({ rows }: AmountRowsProps) => (
  <View style={styles.rows}>
    {rows.map(({ label, amount, isStrong = false }) => (
      <ValueRow
        key={label}
        label={label}
        value={amount}
        category={isStrong ? 'b9' : 'b2'}
        valueCategory={isStrong ? 'b11' : 'b9'}
        isLabelQuiet={!isStrong}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ rows: { gap: 8 } });
