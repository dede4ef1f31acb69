import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Refresh } from '@/assets/icons/Refresh';
import { Store } from '@/assets/icons/Store';
import { Text } from '@/components/kit/Text/Text';
import { getStoresState } from '@/state/productLocations/productLocationsSelectors';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { selectUserFavoriteStore } from '@/state/user/userStoreSelectors';
import { Colors } from '@/theme/colors';

/** The bar that names the customer's store. The store picker draws it and takes its presses. */
export const PreferredStoreButton = () => {
  const name = useSelector(selectUserFavoriteStore);
  // Its name comes with the list of all stores. One that isn't there has closed.
  const { stores } = useSelector(getStoresState);
  const isUnnamed = useSelector(selectUserSelStore) !== undefined && stores.length === 0;
  return (
    <View style={styles.bar}>
      <View style={styles.texts}>
        <Text category="b15" style={styles.text}>
          Tienda preferida
        </Text>
        <View style={styles.store}>
          <Store width={20} height={20} color={Colors.WHITE} />
          <Text category="b11" numberOfLines={1} style={[styles.text, styles.name]}>
            {name || (isUnnamed ? 'Tu tienda' : 'Seleccionar una tienda')}
          </Text>
        </View>
      </View>
      <Refresh width={20} height={20} color={Colors.WHITE} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: Colors.BRAND_BLUE_500,
  },
  texts: { flex: 1, gap: 4 },
  store: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  text: { color: Colors.WHITE },
});
