import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { cloudinaryUrl } from '@/config/buildSettings';
import type { ProductLocation } from '@/state/productLocations/productLocationsInitialState';
import { Colors } from '@/theme/colors';

/** Where each product stands, a place for each range of its sizes. */
export const ProductsCorridas = ({ products }: { products: ProductLocation[] }) =>
  groupByProduct(products).map(([productId, places]) => (
    <View key={productId} style={styles.product}>
      <Text category="b9" role="heading">
        ID: {productId}
      </Text>
      {places.map((place, index) => (
        <View key={`${place.sizeRange} ${place.sku}`} style={styles.place}>
          <View style={styles.picture}>
            {index === 0 && <Picture uri={`${cloudinaryUrl}${place.imageUrl}`} />}
          </View>
          <View style={styles.texts}>
            <Text category="b2">Tallas: {place.sizeRange}</Text>
            <Text category="b2">Nave: {place.building}</Text>
            <Text category="b2">Tramo: {place.tramo}</Text>
            <Text category="b2">Pasillo: {place.location}</Text>
            <Text category="b2">Nivel: {place.level}</Text>
          </View>
        </View>
      ))}
    </View>
  ));

const groupByProduct = (products: ProductLocation[]) => {
  const groups = new Map<string, ProductLocation[]>();
  for (const product of products) {
    groups.set(product.productId, [...(groups.get(product.productId) ?? []), product]);
  }
  return [...groups];
};

const styles = StyleSheet.create({
  product: { gap: 12, paddingVertical: 16, borderBottomWidth: 1, borderColor: Colors.GRAY_400 },
  place: { flexDirection: 'row', gap: 16 },
  picture: { width: 64, height: 64 },
  texts: { flex: 1, gap: 2 },
});
