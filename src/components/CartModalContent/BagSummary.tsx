import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { cloudinaryUrl } from '@/config/buildSettings';
import { imageThumbnailSize } from '@/config/imageSizes';
import {
  cartItemsSelector,
  getCartTotalItemsFromQty,
  getCartTotalSelector,
} from '@/state/cart/cartSelectors';
import { selectUserClientMode } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';

const PICTURED = 3;

/** The bag at a glance: its first pictures, how many pieces there are besides, and its total. */
export const BagSummary = () => {
  const pictured = useSelector(cartItemsSelector()).slice(0, PICTURED);
  const others = useSelector(getCartTotalItemsFromQty) - pictured.length;
  const total = useSelector(getCartTotalSelector());
  const isClientMode = useSelector(selectUserClientMode);
  return (
    <View style={styles.row}>
      {pictured.map(({ sku, thumbnail }, place) => (
        <View key={sku} style={[styles.picture, place > 0 && styles.overlapping]}>
          {thumbnail && <Picture uri={`${cloudinaryUrl}${imageThumbnailSize}${thumbnail}`} />}
        </View>
      ))}
      {others > 0 && (
        <Text category="b10" style={styles.amount}>
          +{others}
        </Text>
      )}
      {!isClientMode && (
        <Text category="b10" style={[styles.amount, styles.total]}>
          {formatPrice(total || 0)}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { height: 70, flexDirection: 'row', alignItems: 'center' },
  picture: {
    width: '25%',
    height: '100%',
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: Colors.GRAY_400,
    backgroundColor: Colors.WHITE,
  },
  overlapping: { marginLeft: -20 },
  amount: { marginLeft: 12, opacity: 0.7 },
  total: { marginLeft: 'auto' },
});
