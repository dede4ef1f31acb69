import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import {
  selectHasSizesGrid,
  selectNearbyStoresState,
  selectStoreData,
} from '@/state/product/productSelectors';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';
import { SizeChips, type SizeChoice } from './SizeChips';
import { SizeHelpers } from './SizeHelpers';
import { SizesGrid } from './SizesGrid';

/** The sizes on the product's page. Members with a store see what there is of each. */
export const SizesList = (choice: SizeChoice) => {
  const hasStore = useSelector(selectUserSelStore) !== undefined;
  const { storeName } = useSelector(selectStoreData);
  const { nearbyStoresStatus } = useSelector(selectNearbyStoresState);
  // While her store is looked for it counts as found, so that nothing moves.
  const isStoreNamed = hasStore && (storeName !== '' || nearbyStoresStatus === Status.LOADING);

  if (useSelector(selectHasSizesGrid)) {
    return (
      <View>
        <SizeHelpers />
        <SizesGrid {...choice} />
      </View>
    );
  }
  return (
    <View style={styles.chips}>
      {!isStoreNamed && (
        <Text category="b2">
          {'Talla: '}
          <Text category="b11">{choice.selectedSize ?? 'Seleccione una talla'}</Text>
        </Text>
      )}
      <SizeChips {...choice} />
      <SizeHelpers />
    </View>
  );
};

const styles = StyleSheet.create({
  chips: { gap: 8 },
});
