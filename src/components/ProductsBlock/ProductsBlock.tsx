import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { ProductItem } from '@/components/ProductCard/ProductItem';
import type { ProductsSection } from '@/domain/content';
import { isFootwear } from '@/domain/productTypes';
import { useIsLow } from '@/utils/useIsLow';

interface ProductsBlockProps {
  blockProducts: ProductsSection[];
  /** Called with the URL key of the product that was pressed. */
  handleNavigation: (urlKey: string) => void;
  isSocia: boolean;
}

/** Products that the shop has chosen, under their titles. */
export const ProductsBlock = ({ blockProducts, handleNavigation, isSocia }: ProductsBlockProps) => {
  const isLow = useIsLow();
  return blockProducts.map(({ section, products }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: titles may be alike
    <View key={index} style={styles.section}>
      {Boolean(section.title) && (
        <Text category="t2" role="heading" style={styles.title}>
          {section.title}
        </Text>
      )}
      <View style={styles.products}>
        {products.map((hit) => (
          <View key={hit._source.product_id} style={[styles.cell, isLow && styles.lowCell]}>
            <ProductItem
              productDetails={hit}
              isMember={isSocia}
              isFootwear={isFootwear(hit._source)}
              onSelectItem={handleNavigation}
            />
          </View>
        ))}
      </View>
    </View>
  ));
};

const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingBottom: 15 },
  title: { marginBottom: 15 },
  products: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  cell: { width: '50%', padding: 4 },
  lowCell: { width: '25%' },
});
