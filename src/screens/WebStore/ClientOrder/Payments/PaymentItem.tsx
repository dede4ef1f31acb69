import { StyleSheet, View } from 'react-native';
import { Calendar } from '@/assets/icons/Calendar';
import { Pencil } from '@/assets/icons/Pencil';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { RelativeDate } from './RelativeDate';

/** What of a payment is being sent: that it was made or not, its amount or its date. */
export type PaymentChange = 'payment' | 'amount' | 'date';

interface PaymentItemProps {
  title: string;
  amount: number;
  /** Days since what came before, or when it was. */
  date: number | Date | string;
  isReceived: boolean;
  isFirst: boolean;
  /** She has entered the amount, and it isn't saved yet. */
  isEntered: boolean;
  updating?: PaymentChange;
  onCheck: (isChecked: boolean) => void;
  onEdit: (kind: 'amount' | 'date') => void;
}

export const PaymentItem = ({
  title,
  amount,
  date,
  isReceived,
  isFirst,
  isEntered,
  updating,
  onCheck,
  onEdit,
}: PaymentItemProps) => (
  <View style={styles.row} testID="paymentItemID">
    <Checkbox
      checked={isReceived}
      disabled={updating === 'payment'}
      accessibilityLabel={`Recibido: ${title}`}
      onChange={onCheck}
    />
    {updating === 'payment' ? (
      <Skeleton style={styles.text}>
        <Bone width={280} height={40} />
      </Skeleton>
    ) : (
      <View style={styles.text}>
        <View style={styles.line}>
          <Text category="b2" style={styles.title}>
            <Text category="b9">{title}</Text>
            <RelativeDate date={date} isFirst={isFirst} />
          </Text>
          {isReceived &&
            (updating === 'date' ? (
              <Saving />
            ) : (
              <IconButton
                label="Editar fecha"
                disabled={updating !== undefined}
                onPress={() => onEdit('date')}
              >
                <Calendar width={18} height={18} color={Colors.BRAND_BLUE_500} />
              </IconButton>
            ))}
        </View>
        <View style={styles.line}>
          {updating === 'amount' ? (
            <Saving />
          ) : (
            <>
              <Text category="b10" style={isReceived ? styles.received : styles.open}>
                ${amount}
              </Text>
              <IconButton
                label="Editar"
                disabled={updating !== undefined}
                onPress={() => onEdit('amount')}
              >
                <Pencil width={15} height={15} color={Colors.BRAND_BLUE_500} />
              </IconButton>
            </>
          )}
        </View>
        {isEntered && (
          <Text category="b12" style={styles.open}>
            Marca el pago como recibido para guardar este importe
          </Text>
        )}
      </View>
    )}
  </View>
);

const Saving = () => (
  <View style={styles.saving}>
    <ActivityIndicator size={6} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 88 },
  text: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flexShrink: 1 },
  received: { color: Colors.BRAND_GREEN_700 },
  open: { color: Colors.GRAY_800 },
  saving: { minWidth: 44, alignItems: 'center' },
});
