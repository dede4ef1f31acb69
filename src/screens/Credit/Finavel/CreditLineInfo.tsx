import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';

export interface CreditLineInfoProps {
  maxCredit?: number;
  balance?: number;
  lineState?: string;
  /** As the credit service writes it. */
  paymentDate?: string;
  onPressApplyCredit: () => void;
  loadingRequest: boolean;
}

export const CreditLineInfo = ({
  maxCredit,
  balance,
  lineState,
  paymentDate,
  onPressApplyCredit,
  loadingRequest,
}: CreditLineInfoProps) => (
  <View style={styles.info}>
    <View style={styles.line}>
      <Row label="Línea de crédito:" value={formatPrice(maxCredit, true)} />
      {loadingRequest ? (
        <View style={styles.waiting}>
          <ActivityIndicator size={5} />
        </View>
      ) : (
        <LinkButton label="Solicitar incremento" category="s1" onPress={onPressApplyCredit} />
      )}
    </View>
    <Row label="Saldo a favor:" value={formatPrice(balance, true)} />
    <Row label="Estado de línea:" value={lineState || '-'} />
    {Boolean(paymentDate) && (
      // Broken by hand, or the date would stand away from it.
      <Row isLong label={'Cobro de próxima\nsemestralidad:'} value={paymentDate ?? ''} />
    )}
  </View>
);

interface RowProps {
  label: string;
  value: string;
  /** The label goes over two lines. */
  isLong?: boolean;
}

const Row = ({ label, value, isLong = false }: RowProps) => (
  <View accessible style={styles.row}>
    <Text category="b5" style={[styles.label, isLong && styles.long]}>
      {label}
    </Text>
    <Text category="b11" style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  info: { gap: 10 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    rowGap: 10,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { color: Colors.GRAY_800 },
  long: { maxWidth: '50%' },
  value: { flexShrink: 1, fontVariant: ['tabular-nums'] },
  waiting: { width: 100, height: 20, justifyContent: 'center' },
});
