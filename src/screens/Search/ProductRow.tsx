import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ChevronRight } from '@/assets/icons/ChevronRight';
import { Divider } from '@/components/kit/Divider/Divider';
import { NoImage } from '@/components/kit/NoImage/NoImage';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { CardPrice } from '@/components/ProductCard/CardPrice';
import { getCampaignPicture } from '@/components/ProductCard/campaignPicture';
import { OfferTag } from '@/components/ProductCard/OfferTag';
import { describeProduct } from '@/components/ProductCard/productLabel';
import { cloudinaryUrl } from '@/config/buildSettings';
import { imageGreyBackground } from '@/config/imageSizes';
import { isFootwear } from '@/domain/productTypes';
import type { ProductSummary } from '@/domain/search';
import { getSummaryPrice } from '@/domain/viewerPrice';
import { useNegadosInfo } from '@/state/search/useNegadosInfo';
import { selectViewer } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { capitalize, getGenderLabel } from '@/utils/formatting';

interface ProductRowProps {
  product: ProductSummary;
  /** Called with the product's URL key. */
  onPressRow: (urlKey: string) => void;
}

/** A product that the search box has found. */
export const ProductRow = ({ product, onPressRow }: ProductRowProps) => {
  const viewer = useSelector(selectViewer);
  const price = getSummaryPrice(product, viewer);
  const missing = useNegadosInfo(product, viewer.storeId);
  const campaign = viewer.clientMode ? null : getCampaignPicture(price);
  const shownPrice = viewer.clientMode ? { price: null } : price;
  const { name, label } = describeProduct(product, shownPrice, missing);
  const [picture] = product.images ?? [];
  return (
    <Touchable
      role="link"
      aria-label={label}
      accessibilityHint="Presiona 2 veces para más información"
      testID={`result-${product.product_id}`}
      onPress={() => onPressRow(product.url_key)}
    >
      {!price.promotion && !campaign && (
        <View style={styles.tag}>
          <OfferTag product={product} offerFlag={price.offerFlag} />
        </View>
      )}
      <View style={[styles.row, !product.inventory && styles.soldOut]}>
        <View style={styles.picture}>
          {picture ? (
            <Picture uri={`${cloudinaryUrl}${imageGreyBackground}${picture}`} />
          ) : (
            <NoImage isFootwear={isFootwear(product)} iconSize={48} hideLabel />
          )}
          {campaign && (
            <View style={styles.campaign}>
              <Picture uri={campaign} isOverlay />
            </View>
          )}
        </View>
        <View style={styles.texts}>
          <Text category="b13" numberOfLines={1}>
            {capitalize(product.brand?.toLowerCase())}
            <Text style={styles.gray}>{capitalize(getGenderLabel(product.gender))}</Text>
          </Text>
          <Text category="b9" numberOfLines={2}>
            {name}
          </Text>
          <Text category="b15" style={styles.gray}>
            ID {product.product_id}
          </Text>
          {missing?.displayProductsUnavailable && (
            <Text category="b15" style={styles.pink}>
              {`${missing.sizesLabel}\nLlega: ${missing.nextArrival}`}
            </Text>
          )}
        </View>
        <View style={styles.side}>
          {!viewer.clientMode && (
            <View style={styles.price}>
              {price.discountPercentage !== null && (
                <Text category="s1" style={styles.discount}>
                  -{price.discountPercentage}%
                </Text>
              )}
              <CardPrice price={price} isMember={viewer.isSocia} />
            </View>
          )}
          <View style={styles.more}>
            <Text category="b2" style={styles.pink}>
              Ver más
            </Text>
            <ChevronRight width={20} height={20} color={Colors.BRAND_PINK_600} />
          </View>
        </View>
      </View>
      <Divider />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 14 },
  soldOut: { opacity: 0.5 },
  picture: { width: 80, height: 80 },
  campaign: { position: 'absolute', top: -4, right: -4, width: 30, height: 30 },
  // Above the row's content: a long one would cover the brand.
  tag: { top: 8, left: 16 },
  texts: { flex: 1, gap: 2 },
  gray: { color: Colors.GRAY_800 },
  pink: { color: Colors.BRAND_PINK_600 },
  side: { alignItems: 'flex-end', gap: 8 },
  price: { alignItems: 'flex-end', gap: 4 },
  discount: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    color: Colors.WHITE,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  more: { flexDirection: 'row', alignItems: 'center', marginTop: 'auto', marginRight: -6 },
});
