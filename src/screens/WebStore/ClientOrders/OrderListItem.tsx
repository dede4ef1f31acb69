/*
 * Draws one client order as a row of labelled values, its buying status and a link to its details.
 * It all comes from the order passed in, with no state kept here, so a made-up order without
 * onPress can be drawn as well. The client, her phone, what is owed and what was overpaid appear
 * only when there is something to tell.
 */
import { StyleSheet, View } from 'react-native';
import { Clock } from '@/assets/icons/Clock';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import type { CustomCart } from '@/domain/clientOrders';
import { findOverpaid } from '@/domain/clientOrderTotals';
import { getUserName } from '@/domain/users';
import { Colors } from '@/theme/colors';
import { getFormatedDate } from '@/utils/dates';
import { formatPrice } from '@/utils/formatting';
import { removeCountryNumber } from '@/utils/phoneNumbers';

interface OrderListItemProps {
  order: CustomCart;
  onPress?: () => void;
}

export const OrderListItem = ({ order, onPress }: OrderListItemProps) => {
  const { contact, order_id, order_created_at, grand_total } = order;
  // A gap at any step of the chain counts as 0, and the row needs more than 0: a left of 250 shows
  // "Por recibir", while 0 or no payment option shows nothing.
  const owed = order.selected_payment_option?.payment_detail?.left ?? 0;
  const overpaid = findOverpaid(order);
  // An order may come without a contact, hence the ?. here; the name is read only inside the check
  // for a contact.
  const phone = removeCountryNumber(contact?.phone);
  return (
    <View style={styles.row} testID="orderListItemID">
      {contact && (
        <ValueRow
          label="Cliente:"
          value={getUserName(contact.first_name, contact.last_name)}
          valueCategory="b9"
          isLabelQuiet
        />
      )}
      {/* Many share a name, and who orders in her web store may be new to her. */}
      {phone !== '' && <ValueRow label="Teléfono:" value={phone} isLabelQuiet />}
      <ValueRow label="Orden:" value={String(order_id)} isLabelQuiet />
      <ValueRow
        label="Fecha de orden:"
        value={getFormatedDate(order_created_at, 'dd-month-yyyy')}
        isLabelQuiet
      />
      <ValueRow label="Total" value={formatPrice(grand_total)} valueCategory="b9" isLabelQuiet />
      {/* An order without it reads as paid, so each that isn't has it, whatever is still to buy. */}
      {owed > 0 && (
        <ValueRow label="Por recibir" value={formatPrice(owed)} valueCategory="b9" isLabelQuiet />
      )}
      {overpaid > 0 && (
        <ValueRow
          label="Recibido de más"
          value={formatPrice(overpaid)}
          valueCategory="b9"
          isLabelQuiet
        />
      )}
      <OrderStatus status={order.status} />
      <LinkButton label="Ver detalle" category="b9" style={styles.link} onPress={onPress} />
    </View>
  );
};

export const OrderStatus = ({ status }: Pick<CustomCart, 'status'>) => {
  // A status that isn't in the map gives undefined, which React renders as nothing, so a further
  // status shows no line until it has an entry in looks.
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

/**
 * It stands below the component that reads it, which works because it is read at render, after the
 * whole module has run.
 */
const looks = new Map([
  [
    'created',
    { text: 'Aún te falta comprar productos de esta orden', color: Colors.BRAND_PINK_500 },
  ],
  ['purchased', { text: 'Ya compraste todos los productos de esta orden', color: Colors.GRAY_800 }],
]);

const styles = StyleSheet.create({
  row: { gap: 6, paddingVertical: 16 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 6 },
  statusText: { flexShrink: 1 },
  link: { alignSelf: 'flex-start', marginTop: 6, paddingVertical: 4 },
});
