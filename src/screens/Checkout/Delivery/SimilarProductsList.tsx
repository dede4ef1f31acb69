import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Text } from '@/components/kit/Text/Text';
import { ProductItem } from '@/components/ProductCard/ProductItem';
import type { CartLine } from '@/domain/cart';
import { openInShop } from '@/routes/places';
import {
  getSimilarProducts,
  type OriginProduct,
  type SimilarProducts,
} from '@/services/productService';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { writeProductName } from '@/utils/formatting';
import { useLatest } from '@/utils/useLatest';

interface SimilarProductsListProps {
  productsList: CartLine[];
  storeId: string;
}

/** For each product that is missing, two that are like it and can be had. */
export const SimilarProductsList = ({ productsList, storeId }: SimilarProductsListProps) => {
  const isMember = useSelector(selectUserIsSocia);
  const [answer, setAnswer] = useState<SimilarProducts[]>();
  const requests = useLatest();

  const load = useEffectEvent(async () => {
    const isAwaited = requests.begin();
    const originProducts = toOriginProducts(productsList);
    const found = await getSimilarProducts({ storeId, originProducts }).catch(() => []);
    if (isAwaited()) setAnswer(found);
  });
  useEffect(() => void load(), []);

  if (!answer) return <ActivityIndicator />;
  if (!answer.length) return null;
  const nameOf = (id: string) =>
    writeProductName(productsList.find(({ productId }) => productId === id)?.name) || id;
  return (
    <View style={styles.list}>
      <Text category="b3">
        Podrías sustituirlos por alguno de estos{' '}
        <Text category="b4">productos disponibles en esta tienda</Text>
      </Text>
      {answer.map(({ origin_product_id: id, similar_products: similar = [] }) =>
        similar.length === 0 ? null : (
          <View key={id} style={styles.group}>
            <Text category="b5">
              Similares a <Text category="b11">{nameOf(id)}</Text>
            </Text>
            <View style={styles.row}>
              {similar.slice(0, 2).map((product) => (
                <View key={product.product_id} style={styles.half}>
                  <ProductItem
                    productDetails={{ _id: product.product_id, _source: product }}
                    isMember={isMember}
                    isFootwear={false}
                    isForBag
                    onSelectItem={(urlKey) => openInShop('Home', 'Product', { urlKey })}
                  />
                </View>
              ))}
            </View>
          </View>
        ),
      )}
    </View>
  );
};

/** One for each product, in whichever sizes the bag has it. */
const toOriginProducts = (lines: CartLine[]): OriginProduct[] =>
  lines
    .filter(
      (line, index) => index === lines.findIndex((other) => other.productId === line.productId),
    )
    .map(({ name, productId, attributes }) => {
      const size = Number.parseFloat(attributes.size);
      return {
        name: name ?? '',
        product_id: productId ?? '',
        size: Number.isNaN(size) ? null : size,
        corrida: attributes.corrida ?? '',
      };
    });

const styles = StyleSheet.create({
  list: { gap: 24 },
  group: { gap: 12 },
  row: { flexDirection: 'row', gap: 8 },
  half: { flex: 1, maxWidth: '50%' },
});
