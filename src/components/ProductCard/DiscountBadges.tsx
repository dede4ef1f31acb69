/*
 * Turns a viewer's price into the pink tabs that state its reduction. The second-unit offer
 * replaces the percentages altogether; otherwise a missing or zero percentage draws nothing, and a
 * real one draws one or two tabs, the season's above the price's own.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { SEGUNDO_AL_50 } from '@/config/constants';
import type { ProductPromotion } from '@/domain/product';
import type { ViewerPrice } from '@/domain/viewerPrice';
import { Colors } from '@/theme/colors';

/** What the price is reduced by: first by the season, then by the promotion on top. */
export const DiscountBadges = ({ price }: { price: ViewerPrice }) => {
  const { discountPercentage, previousPrice, season, promotion } = price;
  // Checked before the percentage, so this offer shows its badge even when discountPercentage is
  // empty or 0.
  if (promotion?.name === SEGUNDO_AL_50) return <SecondUnitBadge promotion={promotion} />;
  if (!discountPercentage) return null;
  // A season previousPrice of 1000 over a previousPrice of 800 gives two badges. With 800 and 800
  // there is one, as the season adds no further step. A missing season counts as 0 and adds none
  // either.
  const isOnTop = (season?.previousPrice ?? 0) > (previousPrice ?? 0);
  return (
    <View style={styles.badges}>
      {isOnTop && <PercentageBadge percentage={season?.percentage} />}
      <PercentageBadge percentage={discountPercentage} />
    </View>
  );
};

const PercentageBadge = ({ percentage }: { percentage?: number }) => (
  <View style={styles.badge}>
    <Text category="s1" style={styles.text}>
      -{percentage}%
    </Text>
  </View>
);

/** "50% OFF, En 2ª unidad" */
export const SecondUnitBadge = ({ promotion }: { promotion: ProductPromotion }) => (
  <View style={[styles.badge, styles.wide]}>
    <Text category="b7" style={styles.text}>
      <Text category="b11" style={styles.text}>
        {promotion.discounted_percentage || 50}%
      </Text>
      {'\nOFF'}
    </Text>
    <View style={styles.line} />
    <Text category="b7" style={styles.text}>{`En ${promotion.required_quantity}ª\nunidad`}</Text>
  </View>
);

const styles = StyleSheet.create({
  badges: { alignItems: 'flex-end', gap: 3, marginLeft: 'auto' },
  badge: {
    marginLeft: 'auto',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderTopLeftRadius: 6,
    borderBottomLeftRadius: 6,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  wide: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  line: { width: 1.5, height: 33, backgroundColor: Colors.WHITE },
  text: { color: Colors.WHITE, textAlign: 'center' },
});
