import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { RelatedProductsList } from '@/screens/Product/Footer/RelatedProductsList';
import { RelatedProductsSkeleton } from '@/screens/Product/Footer/skeletons';
import {
  selectApplicableProducts,
  selectApplicableProductsStatus,
  selectIsFootwear,
  selectSuperPaquetePromo,
} from '@/state/product/productSelectors';
import { selectViewer } from '@/state/user/userSelectors';
import { Status } from '@/utils/status';

/** What the product can be bought with for less. */
export const BundleProducts = ({ setUrlKey }: { setUrlKey: (urlKey: string) => void }) => {
  const hits = useSelector(selectApplicableProducts);
  const isFootwear = useSelector(selectIsFootwear);
  const isLoading = useSelector(selectApplicableProductsStatus) === Status.LOADING;
  const { isSocia, clientMode } = useSelector(selectViewer);
  const isInBundle = Boolean(useSelector(selectSuperPaquetePromo)?.applicable_product_ids?.length);
  // Only members get it for less; everybody else would be promised what she then pays in full.
  if (!isSocia || clientMode) return null;
  if (hits.length === 0) return isLoading && isInBundle && <RelatedProductsSkeleton />;
  return (
    <View style={styles.bundle}>
      <Text category="b8" role="heading">
        Productos que participan de este Súper Paquete
      </Text>
      <View style={styles.list}>
        <RelatedProductsList
          products={hits.map(({ _source: { images, ...source } }) => ({
            ...source,
            image_url: images?.[0] ?? '',
          }))}
          setUrlKey={setUrlKey}
          isFootwear={isFootwear}
          isSuperPaquete
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bundle: { gap: 12, marginTop: 16 },
  // From edge to edge.
  list: { marginHorizontal: -16 },
});
