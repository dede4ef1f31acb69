import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import type { ViewerPrice } from '@/domain/viewerPrice';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';

const inPesos = (amount: number | null) => formatPrice(amount, false, true);

/** What the viewer pays, beside what it was before. */
export const CardPrice = ({ price, isMember }: { price: ViewerPrice; isMember: boolean }) => {
  const { previousPrice, maxPrice, season, promotion } = price;
  if (maxPrice) {
    return (
      <View>
        <Text category="b12">Desde:</Text>
        <Text category="b14">
          {inPesos(price.price)} - {inPesos(maxPrice)}
        </Text>
      </View>
    );
  }
  if (!previousPrice) return <Text category="b14">{inPesos(price.price)}</Text>;
  const beforePromotion = isMember && promotion ? season?.previousPrice : null;
  return (
    <View style={styles.row}>
      <View>
        {beforePromotion && <FormerPrice amount={beforePromotion} />}
        <FormerPrice amount={previousPrice} />
      </View>
      <Text category="b14" style={styles.offer}>
        {inPesos(price.price)}
      </Text>
    </View>
  );
};

const FormerPrice = ({ amount }: { amount: number }) => (
  <Text category="b12" style={styles.former}>
    {inPesos(amount)}
  </Text>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  former: { color: Colors.GRAY_800, textDecorationLine: 'line-through' },
  offer: { color: Colors.BRAND_PINK_500 },
});
