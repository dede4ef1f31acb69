import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { NoImage } from '@/components/kit/NoImage/NoImage';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { PromotionLabel } from '@/components/PromotionLabel/PromotionLabel';
import { getColor } from '@/components/PromotionLabel/promotionColors';
import { imageRelatedProdSize } from '@/config/imageSizes';
import { getMediaUrl, getPromotionPictureUrl } from '@/domain/media';
import { USUAL_MINIMUM_DISCOUNT } from '@/domain/promotions';
import type { RecommendedProduct } from '@/domain/search';
import { getSummaryPrice } from '@/domain/viewerPrice';
import { selectViewer } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { capitalize, formatPrice, getGenderLabel, writeProductName } from '@/utils/formatting';

interface RelatedCardProps {
  product: RecommendedProduct;
  /** Its picture may load. */
  isNear: boolean;
  isFootwear: boolean;
  /** Names its offer, or says that it is new. */
  isTagged: boolean;
  onPress: () => void;
}

const inPesos = (amount: number | null) => formatPrice(amount, false, true);

/** A product beside the one on the page. */
export const RelatedCard = ({
  product,
  isNear,
  isFootwear,
  isTagged,
  onPress,
}: RelatedCardProps) => {
  const { price, previousPrice, discountPercentage, promotionPicture } = getSummaryPrice(
    product,
    useSelector(selectViewer),
    USUAL_MINIMUM_DISCOUNT,
  );
  const name = writeProductName(product.name);
  const offerFlag = product.offer_flag ?? '';
  return (
    <Pressable
      role="link"
      aria-label={`${name}, ${inPesos(price)}`}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      onPress={onPress}
    >
      <View style={styles.picture}>
        {product.image_url ? (
          isNear && <Picture uri={getMediaUrl(imageRelatedProdSize, product.image_url)} />
        ) : (
          <NoImage isFootwear={isFootwear} iconSize={80} />
        )}
        {isTagged && (
          <PromotionLabel
            color={getColor(offerFlag, Boolean(product.is_new))}
            isNew={Boolean(product.is_new)}
            inventory
            offerLabel={offerFlag}
          />
        )}
        {promotionPicture && (
          <View style={styles.promotion}>
            <Picture uri={getPromotionPictureUrl(promotionPicture)} />
          </View>
        )}
        {discountPercentage !== null && (
          <DiscountFlag percentage={discountPercentage} isAtLeft={promotionPicture !== null} />
        )}
      </View>
      <Text category="b1" numberOfLines={1}>
        {capitalize((product.brand ?? '').toLowerCase())}
        <Text category="b2">{capitalize(getGenderLabel(product.department ?? ''))}</Text>
      </Text>
      <Text category="b12" numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <Text category="b12" numberOfLines={1} style={styles.quiet}>
        ID: {product.product_id}
      </Text>
      <Text category="b1">
        Desde{' '}
        {previousPrice !== null && (
          <Text category="b2" style={styles.former}>
            {inPesos(previousPrice)}
          </Text>
        )}
        {previousPrice !== null && ' '}
        <Text category="b1" style={previousPrice !== null && styles.offer}>
          {inPesos(price)}
        </Text>
      </Text>
    </Pressable>
  );
};

/** A pennant from the edge that the promotion's picture leaves free. */
const DiscountFlag = ({ percentage, isAtLeft }: { percentage: number; isAtLeft: boolean }) => {
  const color = isAtLeft ? Colors.BRAND_RED_700 : Colors.BRAND_PINK_500;
  const tip = (
    <View
      style={[
        styles.tip,
        isAtLeft
          ? { borderLeftWidth: TIP, borderLeftColor: color }
          : { borderRightWidth: TIP, borderRightColor: color },
      ]}
    />
  );
  return (
    <View style={[styles.flag, isAtLeft ? styles.flagLeft : styles.flagRight]}>
      {!isAtLeft && tip}
      <View style={[styles.cloth, { backgroundColor: color }]}>
        <Text category="s1" style={styles.percentage}>
          -{percentage}%
        </Text>
      </View>
      {isAtLeft && tip}
    </View>
  );
};

const FLAG_HEIGHT = 24;
const TIP = 8;

const styles = StyleSheet.create({
  card: { ...card, flex: 1, gap: 3, margin: 8, padding: 8 },
  pressed: { backgroundColor: Colors.GRAY_250 },
  picture: { flex: 1, marginBottom: 4 },
  promotion: { position: 'absolute', top: 0, right: 0, width: 50, height: 50 },
  name: { minHeight: 34 },
  quiet: { color: Colors.GRAY_800 },
  former: { color: Colors.GRAY_800, textDecorationLine: 'line-through' },
  offer: { color: Colors.BRAND_PINK_500 },
  flag: { position: 'absolute', top: 30, flexDirection: 'row', width: '40%' },
  flagLeft: { left: 0 },
  flagRight: { right: 0 },
  cloth: { flex: 1, height: FLAG_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  percentage: { color: Colors.WHITE },
  // A triangle: its other two sides are borders that nobody sees.
  tip: {
    width: 0,
    height: 0,
    borderTopWidth: FLAG_HEIGHT / 2,
    borderBottomWidth: FLAG_HEIGHT / 2,
    borderColor: Colors.TRANSPARENT,
  },
});
