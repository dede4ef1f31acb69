/*
 * Joins a search hit with the viewer held in the store to draw one pressable card. The viewer is
 * adjusted by the props first, and the price worked out from it feeds the picture, the price text
 * and the spoken label alike, so that these agree. Sizes missing in the viewer's store are looked
 * up separately and add a notice between description and price.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { SearchHit } from '@/domain/search';
import { getSummaryPrice } from '@/domain/viewerPrice';
import { useNegadosInfo } from '@/state/search/useNegadosInfo';
import { selectViewer } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { capitalize, getGenderLabel } from '@/utils/formatting';
import { CardPicture } from './CardPicture';
import { CardPrice } from './CardPrice';
import { describeProduct } from './productLabel';

interface ProductItemProps {
  productDetails: SearchHit;
  isMember: boolean;
  /** Decides only what stands for a missing picture. */
  isFootwear: boolean;
  /** Beside prices that are hers also while she shows the shop to clients. */
  isForBag?: boolean;
  /**
   * Gets the product's url_key, not its ID. memo compares props shallowly, so a handler made anew
   * whenever the grid renders would make its cards render again, too.
   */
  onSelectItem: (urlKey: string) => void;
}

/** A product in a grid: its picture with the offers on it, what it is, and what the viewer pays. */
export const ProductItem = memo<ProductItemProps>(
  ({ productDetails, isMember, isFootwear, isForBag = false, onSelectItem }) => {
    const product = productDetails._source;
    const shopper = useSelector(selectViewer);
    // In the bag client mode is switched off for this card alone; the store keeps its value.
    const clientMode = shopper.clientMode && !isForBag;
    // The overrides come after the spread, so isMember wins over an isSocia that the store may
    // hold.
    const viewer = { ...shopper, isSocia: isMember, clientMode };
    const price = getSummaryPrice(product, viewer);
    const missing = useNegadosInfo(product, viewer.storeId);
    // The label is for screen readers, the name for the eye. With no inventory, a price of 300 and
    // a maxPrice of 450, the label has "Agotado" and "de (300) pesos a (450) pesos" after the
    // name; without a maxPrice it would say just "(300) pesos".
    const { name, label } = describeProduct(product, price, missing);
    return (
      <Touchable
        role="link"
        aria-label={label}
        accessibilityHint="Presiona 2 veces para más información"
        testID={`product-${product.product_id}`}
        style={styles.card}
        onPress={() => onSelectItem(product.url_key)}
      >
        <CardPicture
          product={product}
          price={price}
          isFootwear={isFootwear}
          isClientMode={isMember && viewer.clientMode}
        />
        <View style={styles.texts}>
          <View style={[styles.description, !product.inventory && styles.soldOut]}>
            <Text category="b13" numberOfLines={1}>
              {capitalize(product.brand?.toLowerCase())}
              <Text style={styles.gender}>{capitalize(getGenderLabel(product.gender))}</Text>
            </Text>
            <Text category="b9" numberOfLines={2}>
              {name}
            </Text>
            <Text category="b15" style={styles.id}>
              ID {product.product_id}
            </Text>
          </View>
          {missing?.displayProductsUnavailable && (
            <Text category="b15" style={styles.missing}>
              {`${missing.sizesLabel}\nLlegan el: ${missing.nextArrival}`}
            </Text>
          )}
          <View style={!product.inventory && styles.soldOut}>
            <CardPrice price={price} isMember={isMember} />
          </View>
        </View>
      </Touchable>
    );
  },
);

/**
 * soldOut is put on the description and on the price separately, so the notice about missing sizes
 * between them isn't dimmed.
 */
const styles = StyleSheet.create({
  card: {
    ...card,
    flex: 1,
    overflow: 'hidden',
  },
  soldOut: { opacity: 0.5 },
  texts: { flex: 1, justifyContent: 'space-between', gap: 6, padding: 8 },
  description: { gap: 2 },
  gender: { color: Colors.GRAY_800 },
  id: { color: Colors.GRAY_800 },
  missing: { color: Colors.BRAND_PINK_600 },
});
