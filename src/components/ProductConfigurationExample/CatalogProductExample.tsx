/*
 * Lays an already calculated price example over a sample picture, with fixed product details
 * beneath the amounts. Nothing is computed here: the flags of the example decide which boxes
 * appear, and its amounts are printed as they come. Only the price is sure to be shown.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { CATALOG_INSTALLMENTS_SAMPLE_IMAGE } from '@/config/links';
import type { PriceExample } from '@/domain/marginExample';
import { Colors } from '@/theme/colors';

/** The example as a page of her catalog shows it. */
export const CatalogProductExample = ({ example }: { example: PriceExample }) => {
  // The down payment is nested in the weekly box, so hasDownPayment has no effect without
  // hasWeeklyPayments. With both set, a downPayment of 200, a weeklyAmount of 100 and 12 weeks,
  // the second box reads "$200 enganche" and below it "$100 x12 pagos".
  const { priceWithMargin, hasWeeklyPayments, hasDownPayment, weeks } = example;
  return (
    <View style={styles.page}>
      <Picture uri={CATALOG_INSTALLMENTS_SAMPLE_IMAGE} fit="cover" />
      <View style={styles.shade} />
      <View style={styles.boxes}>
        <View style={styles.box}>
          <Text category="b14">${priceWithMargin}</Text>
        </View>
        {hasWeeklyPayments && (
          <View style={styles.box}>
            {hasDownPayment && (
              <Text category="b14" style={styles.downPayment}>
                ${example.downPayment} <Text category="b5">enganche</Text>
              </Text>
            )}
            <Text category="b14">
              ${example.weeklyAmount} <Text category="b15">x{weeks} pagos</Text>
            </Text>
          </View>
        )}
      </View>
      <Text category="b11" style={styles.text}>
        ID 878805
      </Text>
      {details.map((detail) => (
        <Text key={detail} category="b7" style={styles.text}>
          {detail}
        </Text>
      ))}
    </View>
  );
};

/**
 * Each text is also the React key of its line, so no two may be equal.
 */
const details = [
  'VI LINE FASHION - 9134',
  'Corte: Tipo camaleón',
  'Tallas: 23-27 sólo enteros',
  'Altura: 5.5cm',
];

/**
 * The shade fills the page absolutely and so takes no room in the centred column. It has to be
 * drawn after the picture and before the texts, or it would miss the one or darken the others.
 */
const styles = StyleSheet.create({
  page: { height: 200, justifyContent: 'center', padding: 10, overflow: 'hidden', borderRadius: 4 },
  // White texts have to be read on any picture.
  shade: { ...StyleSheet.absoluteFill, backgroundColor: Colors.BLACK_TRANSPARENT_150 },
  boxes: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 8 },
  box: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.BLACK,
    backgroundColor: Colors.WHITE,
  },
  downPayment: { borderBottomWidth: 1, borderBottomColor: Colors.GRAY_500 },
  text: { color: Colors.WHITE },
});
