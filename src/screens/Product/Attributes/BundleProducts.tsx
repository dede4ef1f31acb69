import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/Text/Text';
import { findCustomAttribute } from '@/domain/attributes';
import { isFootwear } from '@/domain/productTypes';
import { RelatedProductsList } from '@/screens/Product/Footer/RelatedProductsList';
import { selectApplicableProducts, selectSelectedProduct } from '@/state/product/productSelectors';

/** What the product can be bought with for less. */
export const BundleProducts = ({ setUrlKey }: { setUrlKey: (urlKey: string) => void }) => {
  const hits = useSelector(selectApplicableProducts);
  const product = useSelector(selectSelectedProduct);
  const division = findCustomAttribute('division', product) ?? undefined;
  return (
    hits.length > 0 && (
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
            isFootwear={isFootwear({ division })}
            isSuperPaquete
          />
        </View>
      </View>
    )
  );
};

const styles = StyleSheet.create({
  bundle: { gap: 12, marginTop: 16 },
  // From edge to edge.
  list: { marginHorizontal: -16 },
});
