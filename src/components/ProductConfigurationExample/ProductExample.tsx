/*
 * Shows a calculated price example on a sample shop card, with the amounts side by side above the
 * picture. It takes the same example as the catalog page, so either can be chosen for the same
 * props.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { SOCIA_STORE_SAMPLE_IMAGE } from '@/config/links';
import type { PriceExample } from '@/domain/marginExample';
import { Colors } from '@/theme/colors';

/** The example as a card of her web store shows it. */
export const ProductExample = ({ example }: { example: PriceExample }) => {
  // The down payment needs both flags, the weekly part only hasWeeklyPayments. Without weekly
  // payments the price stands alone, even if hasDownPayment is set.
  const { priceWithMargin, hasWeeklyPayments, hasDownPayment, weeks } = example;
  return (
    <View style={styles.card}>
      <Text category="b4">Tenis deportivo UA SK8-Low</Text>
      <Text category="b11">ID 987002</Text>
      <View style={styles.prices}>
        <Text category="b14">${priceWithMargin}</Text>
        {hasWeeklyPayments && hasDownPayment && (
          <View style={styles.part}>
            <Text category="b14">${example.downPayment}</Text>
            <Text category="b15">enganche</Text>
          </View>
        )}
        {hasWeeklyPayments && (
          <View style={styles.part}>
            <Text category="b14">${example.weeklyAmount}</Text>
            <Text category="b15">x{weeks} pagos</Text>
          </View>
        )}
      </View>
      <View style={styles.picture}>
        <Picture uri={SOCIA_STORE_SAMPLE_IMAGE} />
      </View>
    </View>
  );
};

/**
 * The dividing line belongs to the left edge of each part, so a part that is left out takes its
 * line with it.
 */
const styles = StyleSheet.create({
  card: { gap: 4, padding: 12, borderRadius: 4, backgroundColor: Colors.WHITE },
  prices: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  part: { paddingLeft: 12, borderLeftWidth: 1, borderLeftColor: Colors.GRAY_500 },
  picture: { height: 200 },
});
