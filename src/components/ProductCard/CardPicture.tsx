import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoImage } from '@/components/NoImage/NoImage';
import { Picture } from '@/components/Picture/Picture';
import { PromotionLabel } from '@/components/PromotionLabel/PromotionLabel';
import { getColor } from '@/components/PromotionLabel/promotionColors';
import { cloudinaryUrl } from '@/config/buildSettings';
import { VELMORA_DAYS } from '@/config/constants';
import { imageGreyBackground } from '@/config/imageSizes';
import { campaignPennantUrl, getPromotionPictureUrl } from '@/domain/media';
import { getProductTags } from '@/domain/promotions';
import type { ProductSummary } from '@/domain/search';
import type { ViewerPrice } from '@/domain/viewerPrice';
import { DiscountBadges } from './DiscountBadges';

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

const OfferTag = ({ product, offerFlag }: { product: ProductSummary; offerFlag: string }) => {
  const { promotionTag, isTag } = getProductTags(offerFlag, product.labels?.[0]);
  const isNew = Boolean(product.is_new) && !promotionTag;
  return (
    <PromotionLabel
      offerLabel={promotionTag}
      isNew={isNew}
      inventory={Boolean(product.inventory)}
      color={getColor(offerFlag, isNew, isTag)}
    />
  );
};

/** The pennant of the campaign days is no secret of the member's: her clients see it, too. */
const getCampaignPicture = ({ promotion, promotionPicture }: ViewerPrice) => {
  if (promotion?.name === VELMORA_DAYS) {
    return campaignPennantUrl;
  }
  return promotionPicture && getPromotionPictureUrl(promotionPicture);
};

const styles = StyleSheet.create({
  // The same for shoes and dresses: rows stay level, and nothing moves when a picture arrives.
  frame: { minHeight: 180, maxHeight: 300, aspectRatio: 0.9 },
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
