import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import type { ProductLocationRow } from '@/domain/product';
import { selectProductSelectedLocation } from '@/state/product/productSelectors';
import { selectSelectedStoreData } from '@/state/user/userStoreSelectors';
import { Colors } from '@/theme/colors';

/** Where to find it on the shelves of her store. */
export const StoreProductDetails = () => {
  const rows = useSelector(selectProductSelectedLocation);
  const { storeData } = useSelector(selectSelectedStoreData);
  return (
    <View style={styles.section}>
      {rows.map((row) => (
        <Place key={`${row.location}${row.level}${row.size_range}`} row={row} />
      ))}
      {rows.length === 0 && storeData && (
        <Text category="b2">Selecciona una talla para ver su ubicación en tienda</Text>
      )}
      {rows.length === 0 && !storeData && (
        <StoreSelect
          customComponent={
            <Text category="b2" style={styles.link}>
              Selecciona tu tienda favorita
            </Text>
          }
        />
      )}
    </View>
  );
};

const Place = ({ row }: { row: ProductLocationRow }) => (
  <View style={styles.place}>
    <Line label="Tallas:" value={row.size_range} />
    <Line label="Nave:" value={row.building} />
    <Line label="Pasillo:" value={row.location} />
    <Line label="Tramo:" value={row.tramo} />
    <Line label="Nivel:" value={row.level} />
  </View>
);

const Line = ({ label, value }: { label: string; value?: string }) => (
  <View style={styles.line}>
    <Text category="b1" style={styles.label}>
      {label}
    </Text>
    <Text category="b2" style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 16, paddingHorizontal: 16, paddingBottom: 20 },
  place: { gap: 4 },
  line: { flexDirection: 'row', gap: 8 },
  label: { width: 80 },
  value: { flex: 1 },
  link: { paddingVertical: 12, color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
});
