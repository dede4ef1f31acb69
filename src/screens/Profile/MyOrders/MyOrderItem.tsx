import { StyleSheet, View } from 'react-native';
import { Exclamation } from '@/assets/icons/Exclamation';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import type { OrderHistoryEntry } from '@/domain/orderHistory';
import { OrderSurveyLink } from '@/screens/Profile/OrderSurveyLink';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { formatStringDate } from '@/utils/dates';
import { formatPrice, upperCapitalLetters } from '@/utils/formatting';
import { showStatus } from './orderStatuses';

interface MyOrderItemProps {
  item: OrderHistoryEntry;
  /** Deliveries have no store to name. */
  type?: 'delivery';
  onOrderItemPress: (order: OrderHistoryEntry) => void;
}

/** Where an order stands, in one look; its details are a tap away. */
export const MyOrderItem = ({ item, type, onOrderItemPress }: MyOrderItemProps) => {
  const { label, Icon, color, isUrgent } = showStatus(item.status);
  const price = formatPrice(item.grand_total ?? 0);

  return (
    <View testID="orderItemID" style={styles.card}>
      <View style={styles.status}>
        <Icon width={18} height={18} color={color} />
        <Text category="b4" accessibilityLabel={`Estado ${label}`} style={{ color }}>
          {label}
        </Text>
        {isUrgent && <Exclamation width={16} height={16} color={Colors.BRAND_RED_600} />}
      </View>
      <ValueRow isLabelQuiet label="Nº de Pedido" value={String(item.orvale_id || '-')} />
      <ValueRow
        isLabelQuiet
        label="Fecha del pedido"
        value={upperCapitalLetters(formatStringDate(item.created_at))}
      />
      <ValueRow
        isLabelQuiet
        label="Total"
        value={price}
        spoken={`${price.replace('$', '')} pesos`}
      />
      {type !== 'delivery' && item.store_name && (
        <ValueRow isLabelQuiet label="Tienda" value={item.store_name} />
      )}
      <View style={styles.links}>
        <LinkButton
          label="Ver detalle"
          testID="orderItemPressID"
          disabled={!item.has_details}
          gray={!item.has_details}
          onPress={() => onOrderItemPress(item)}
        />
        <OrderSurveyLink order={item} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { ...card, gap: 6, padding: 16 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  links: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
});
