import { StyleSheet, View } from 'react-native';
import { Clock } from '@/assets/icons/Clock';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import type { CustomCart } from '@/domain/clientOrders';
import { getUserName } from '@/domain/users';
import { Colors } from '@/theme/colors';
import { getFormatedDate } from '@/utils/dates';
import { formatPrice } from '@/utils/formatting';

interface OrderListItemProps {
  order: CustomCart;
  onPress?: () => void;
}

export const OrderListItem = ({ order, onPress }: OrderListItemProps) => {
  const { contact, order_id, order_created_at, grand_total } = order;
  return (
    <View style={styles.row} testID="orderListItemID">
      {contact && (
        <Fact
          label="Cliente:"
          value={getUserName(contact.first_name, contact.last_name)}
          isStrong
        />
      )}
      <Fact label="Orden:" value={String(order_id)} />
      <Fact label="Fecha de orden:" value={getFormatedDate(order_created_at, 'dd-month-yyyy')} />
      <Fact label="Total" value={formatPrice(grand_total)} isStrong />
      <OrderStatus status={order.status} />
      <LinkButton label="Ver detalle" category="b9" style={styles.link} onPress={onPress} />
    </View>
  );
};

const Fact = ({
  label,
  value,
  isStrong = false,
}: {
  label: string;
  value?: string;
  isStrong?: boolean;
}) => (
  <View style={styles.fact}>
    <Text category="b2" style={styles.quiet}>
      {label}
    </Text>
    <Text category={isStrong ? 'b9' : 'b2'} style={styles.value}>
      {value}
    </Text>
  </View>
);

export const OrderStatus = ({ status }: Pick<CustomCart, 'status'>) => {
  const look = looks.get(status);
  return (
    look && (
      <View style={styles.status}>
        <Clock width={18} height={18} color={look.color} />
        <Text category="b12" style={[styles.statusText, { color: look.color }]}>
          {look.text}
        </Text>
      </View>
    )
  );
};

const looks = new Map([
  [
    'created',
    { text: 'Aún te falta comprar productos de esta orden', color: Colors.BRAND_PINK_500 },
  ],
  ['purchased', { text: 'Ya compraste todos los productos de esta orden', color: Colors.GRAY_800 }],
]);

const styles = StyleSheet.create({
  row: { gap: 6, paddingVertical: 16 },
  fact: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  quiet: { color: Colors.GRAY_800 },
  value: { flexShrink: 1, textAlign: 'right' },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 6 },
  statusText: { flexShrink: 1 },
  link: { alignSelf: 'flex-start', marginTop: 6, paddingVertical: 4 },
});
