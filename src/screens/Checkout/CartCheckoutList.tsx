import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CartItem } from '@/components/CartItem/CartItem';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Divider } from '@/components/kit/Divider/Divider';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import type { PriceRow } from '@/domain/priceRows';
import { selectCart } from '@/state/cart/cartSelectors';
import { selectIsPricing } from '@/state/order/orderSelectors';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';
import { usePriceList } from './usePriceList';

const looks = {
  normal: { category: 'b2', color: Colors.TEXT_BLACK_500 },
  bold: { category: 'b11', color: Colors.TEXT_BLACK_500 },
  discount: { category: 'b2', color: Colors.BRAND_RED_600 },
  bigBold: { category: 'b4', color: Colors.TEXT_BLACK_500 },
} as const;

/** What she buys, and how its price comes about. */
export const CartCheckoutList = () => {
  const { items } = useSelector(selectCart);
  const isLoading = useSelector(selectIsPricing);
  const rows = usePriceList();
  return (
    <View>
      {items.map((line) => (
        <CartItem
          key={`${line.name}${line.sku}`}
          displayType="checkout"
          name={line.name ?? ''}
          image={line.thumbnail ?? ''}
          color={line.attributes?.color || '-'}
          size={line.attributes?.sizeLabel || '-'}
          qty={line.qty ?? 0}
          price={line.price}
          productId={line.productId}
          style={styles.line}
        />
      ))}
      {isLoading ? (
        <View style={styles.loading}>
          <ActivityIndicator />
        </View>
      ) : (
        rows.map((row) => <Row key={row.id} row={row} />)
      )}
    </View>
  );
};

const Row = ({ row }: { row: PriceRow }) => {
  if (row.type === 'divider') return <Divider style={styles.divider} />;
  const { category, color } = looks[row.type];
  const amount = typeof row.value === 'number' ? formatPrice(row.value) : row.value;
  const value = row.type === 'discount' ? `- ${amount}` : amount;
  return (
    <View style={styles.row}>
      <ValueRow
        category={category}
        label={row.title}
        value={value}
        spoken={value.includes('$') ? `${value.replace('$', '')} pesos` : value}
        valueStyle={{ color }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  line: { marginBottom: 16 },
  loading: { alignItems: 'center', paddingVertical: 40 },
  divider: { marginVertical: 10 },
  row: { paddingVertical: 4 },
});
