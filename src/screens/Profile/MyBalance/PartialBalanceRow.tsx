import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import {
  type PartialBalance,
  PartialBalancesType,
} from '@/state/profileBalance/profileBalanceInitialState';
import { Colors } from '@/theme/colors';
import { formatDate } from '@/utils/dates';

interface PartialBalanceRowProps {
  item: PartialBalance;
  /** Also says what the whole group comes to. */
  lastItem: boolean;
  total: number;
  testID?: string;
}

export const PartialBalanceRow = ({ item, lastItem, total, testID }: PartialBalanceRowProps) => {
  const { id, type, store, expirationDate, balance } = item;
  const lines = [
    ['ID:', type === PartialBalancesType.SALDOS ? '-' : id],
    ['Sucursal:', store],
    ['Expiración:', expirationDate ? formatDate(expirationDate) : '-'],
    ['Monto:', `$${balance}`],
    ...(lastItem ? [['Total:', `$${total === 0 ? 0 : total.toFixed(2)}`]] : []),
  ];
  return (
    <View testID={testID} style={styles.row}>
      {lines.map(([label, value]) => (
        <View key={label} accessible style={styles.line}>
          <Text category="b9" style={styles.label}>
            {label}
          </Text>
          <Text category="b2" style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { gap: 6, paddingHorizontal: 16, paddingBottom: 20 },
  line: { flexDirection: 'row' },
  label: { width: 110 },
  value: { flex: 1, color: Colors.GRAY_800 },
});
