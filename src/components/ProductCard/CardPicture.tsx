import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoImage } from '@/components/kit/NoImage/NoImage';
import { Picture } from '@/components/kit/Picture/Picture';
import { cloudinaryUrl } from '@/config/buildSettings';
import { imageGreyBackground } from '@/config/imageSizes';
import type { ProductSummary } from '@/domain/search';
import type { ViewerPrice } from '@/domain/viewerPrice';
import { getCampaignPicture } from './campaignPicture';
import { DiscountBadges } from './DiscountBadges';
import { OfferTag } from './OfferTag';

interface CardPictureProps {
  product: ProductSummary;
  price: ViewerPrice;
  isFootwear: boolean;
  isClientMode: boolean;
}

/** The product's picture, under the signs of its offers. */
export const CardPicture = ({ product, price, isFootwear, isClientMode }: CardPictureProps) => {
  const [missing, setMissing] = useState<string>();
  const [path] = product.images ?? [];
  const campaign = getCampaignPicture(price);
  return (
    <View style={styles.frame}>
      <View style={[styles.fill, !product.inventory && styles.soldOut]}>
        {path && path !== missing ? (
          <View style={[styles.fill, styles.picture]}>
            <Picture
              uri={`${cloudinaryUrl}${imageGreyBackground}${path}`}
              onError={() => setMissing(path)}
            />
          </View>
        ) : (
          <NoImage isFootwear={isFootwear} iconSize={90} hideLabel />
        )}
      </View>
      <View style={styles.signs}>
        {campaign && (
          <View style={styles.campaign}>
            <Picture uri={campaign} isOverlay />
          </View>
        )}
        {!price.promotion && !campaign && (
          <OfferTag product={product} offerFlag={price.offerFlag} />
        )}
        {!isClientMode && <DiscountBadges price={price} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // One height for shoes and dresses: rows stay level, and nothing moves when a picture arrives.
  frame: { minHeight: 180, maxHeight: 300, maxWidth: '100%', aspectRatio: 0.9 },
  fill: { flex: 1 },
  picture: { margin: '5%' },
  soldOut: { opacity: 0.5 },
  signs: {
    position: 'absolute',
    top: 5,
    left: -1,
    right: -1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 3,
  },
  campaign: { width: 50, height: 50, marginLeft: 5 },
});
