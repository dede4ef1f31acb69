import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { Truck } from '@/assets/icons/Truck';
import { Text } from '@/components/kit/Text/Text';
import type { ShoppingListItem } from '@/domain/shoppingList';
import { userDefaultAddressEstimatesSelector } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { useHomeDelivery } from './useHomeDelivery';

interface DeliveryLineProps {
  item: ShoppingListItem;
  storeId: number;
}

/** Whether she can have it sent home instead. */
export const DeliveryLine = ({ item, storeId }: DeliveryLineProps) => {
  const estimate = useSelector(userDefaultAddressEstimatesSelector);
  const isDelivered = useHomeDelivery(item, storeId);
  if (item.added_to_cart) {
    return (
      <View style={styles.line}>
        <CheckCircle width={20} height={20} color={Colors.BRAND_GREEN_700} />
        <Text category="b12" style={[styles.text, styles.green]}>
          Lo agregaste a tu bolsa de compras
        </Text>
      </View>
    );
  }
  if (isDelivered === undefined) return <View style={styles.line} />;
  return (
    <View style={styles.line}>
      <Truck width={24} height={24} color={isDelivered ? Colors.TEXT_BLACK_500 : Colors.GRAY_700} />
      {isDelivered ? (
        <View style={styles.text}>
          <Text category="b12">{'Disponible para entrega a domicilio '}</Text>
          <Text category="b12" style={styles.green}>
            {estimate}
          </Text>
        </View>
      ) : (
        <Text category="b12" style={[styles.text, styles.gray]}>
          No disponible para entrega a domicilio
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  text: { flex: 1 },
  green: { color: Colors.BRAND_GREEN_700 },
  gray: { color: Colors.GRAY_800 },
});
