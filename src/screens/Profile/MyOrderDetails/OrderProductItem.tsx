import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/kit/Badge/Badge';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { cloudinaryUrl } from '@/config/buildSettings';
import { imageThumbnailSize } from '@/config/imageSizes';
import type { OrderDetails } from '@/domain/orderHistory';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';

/** One product of an order. */
export const OrderProductItem = ({ item }: { item: OrderDetails['products'][number] }) => (
  <View style={styles.row}>
    <View style={styles.picture}>
      {Boolean(item.image) && (
        <Picture uri={`${cloudinaryUrl}${imageThumbnailSize}${item.image}`} />
      )}
      <View
        accessible
        style={styles.quantity}
        role="img"
        aria-label={`Cantidad ${item.qty_ordered}`}
      >
        <Badge number={item.qty_ordered} categoryText="s1" style={styles.badge} />
      </View>
    </View>
    <View style={styles.text}>
      <Text category="b2">{item.name}</Text>
      <Text category="b12" style={styles.quiet}>
        ID: {item.id_art}
      </Text>
      <Text category="b12" style={styles.quiet}>
        Color: {item.color}
      </Text>
      <Text category="b12" style={styles.quiet}>
        Talla: {item.size_label}
      </Text>
    </View>
    <Text category="b2">{formatPrice(item.price)}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingVertical: 8 },
  picture: { width: 64, height: 64 },
  quantity: { position: 'absolute', top: -8, right: -10 },
  badge: { minWidth: 20, height: 20, paddingHorizontal: 4, backgroundColor: Colors.GRAY_800 },
  text: { flex: 1 },
  quiet: { color: Colors.GRAY_800 },
});
