import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/Picture/Picture';
import { Text } from '@/components/Text/Text';
import { cloudinaryUrl } from '@/config/buildSettings';
import { imageGreyBackground } from '@/config/imageSizes';
import type { ProductPromotion } from '@/domain/product';
import type { ProductAnalytics } from '@/domain/productAnalytics';
import { getProductPrice } from '@/domain/viewerPrice';
import { selectShownProduct } from '@/state/product/productSelectors';
import { selectViewer } from '@/state/user/userSelectors';
import { formatPrice, upperCapitalLetters } from '@/utils/formatting';

export interface PriceAndImageSectionProps {
  /** Of the product on show. */
  urlKey: string;
  /** Undefined while no size is chosen. */
  selectedSizeSku?: string;
  /** The only product that a search suggested. */
  singleResult?: boolean;
  currentPromo: ProductPromotion | null;
  superPaquetePromo: ProductPromotion | null;
  /** Opens the member's price detail. */
  toggleSociaModal: () => void;
  /** Told whenever the record changes, and once when it is first known. */
  setAnalyticsProductInfo: (record: ProductAnalytics) => void;
}

/** What the product looks like, and what it costs. */
export const PriceAndImageSection = ({ selectedSizeSku }: PriceAndImageSectionProps) => {
  const product = useSelector(selectShownProduct);
  const viewer = useSelector(selectViewer);
  const [path] = product?.image_urls ?? [];
  return (
    <View>
      <View style={styles.picture}>
        {path && <Picture uri={`${cloudinaryUrl}${imageGreyBackground}${path}`} isUrgent />}
      </View>
      {product && (
        <View style={styles.texts}>
          <Text category="b10">{upperCapitalLetters(product.name.toLowerCase())}</Text>
          <Text category="t2">
            {formatPrice(getProductPrice(product, viewer, selectedSizeSku).price, false, true)}
          </Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 1 / 0.85 },
  texts: { minHeight: 80, padding: 16, gap: 4 },
});
