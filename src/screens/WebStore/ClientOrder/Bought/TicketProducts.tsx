import { StyleSheet, View } from 'react-native';
import { CartItem } from '@/components/CartItem/CartItem';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import type { CustomCart, CustomCartItem } from '@/domain/clientOrders';
import { Colors } from '@/theme/colors';
import { getFormatedDate } from '@/utils/dates';
import { formatPrice } from '@/utils/formatting';
import { TicketEdge } from './TicketEdge';

interface TicketProductsProps {
  itemsList: CustomCartItem[];
  order: CustomCart;
  onEdit: () => void;
}

export const TicketProducts = ({ itemsList, order, onEdit }: TicketProductsProps) => {
  const total = formatPrice(order.grand_total);
  const count = itemsList.length;
  return (
    <View>
      <TicketEdge />
      <View style={styles.body}>
        <View style={styles.row}>
          <Text category="b12" style={styles.quiet}>
            Pedido Corvessa
          </Text>
          <Text category="b12" style={styles.quiet}>
            Fecha del pedido
          </Text>
        </View>
        <View style={styles.row}>
          <Text category="b13" style={styles.underlined}>
            Nro. de orden: {order.order_id}
          </Text>
          <Text category="b13" style={styles.date}>
            {getFormatedDate(order.order_created_at, 'dd-month-yyyy')}
          </Text>
        </View>
        {itemsList.map((item) => (
          <View key={item.sku} style={styles.item}>
            <CartItem
              displayType="alternative"
              image={item.image_urls?.[0] ?? ''}
              name={item.name}
              color={item.color}
              size={String(item.size_label || (item.size ?? ''))}
              price={item.price}
              qty={item.qty}
              productId={item.product_id}
            />
            <Divider />
          </View>
        ))}
        <Text category="b9">Resumen</Text>
        <View style={styles.row}>
          <Text category="b2">
            Subtotal ({count} producto{count === 1 ? '' : 's'})
          </Text>
          <Text category="b2">{total}</Text>
        </View>
        <Divider />
        <View style={styles.row}>
          <Text category="b11">Total</Text>
          <Text category="b11">{total}</Text>
        </View>
        <LinkButton
          label="Editar Productos"
          textAlign="center"
          style={styles.edit}
          onPress={onEdit}
        />
      </View>
      <TicketEdge isLower />
    </View>
  );
};

const styles = StyleSheet.create({
  body: {
    gap: 16,
    padding: 16,
    borderColor: Colors.GRAY_400,
    borderLeftWidth: 1,
    borderRightWidth: 1,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  quiet: { color: Colors.GRAY_800 },
  underlined: { flexShrink: 1, textDecorationLine: 'underline' },
  date: { textAlign: 'right' },
  item: { gap: 16 },
  edit: { alignSelf: 'center', paddingVertical: 8 },
});
