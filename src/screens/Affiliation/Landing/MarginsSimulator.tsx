/*
 * Lets a visitor pick a profit percentage and shows what one sale at that rate would bring her.
 * The chosen percentage is the one piece of state: the earning and the suggested price are worked
 * out from it on each render, so the two cannot drift apart. Pressing a choice sets the
 * percentage, and the next render marks that choice and fills in the new amounts. The first three
 * price rows are fixed text and do not react to the choice.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Divider } from '@/components/kit/Divider/Divider';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { SOCIA_STORE_SAMPLE_IMAGE } from '@/config/links';
import { percentOf, sum } from '@/domain/prices';
import { pressedState } from '@/platform/pressedState';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { card, column, SURFACE_RADIUS } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';

/**
 * What she pays for the pair, and the base of the sum below. The fixed rows spell out the same
 * figure as 1,399 - 399 = 1,000, so a change here has to be made in those strings too.
 */
const MEMBER_PRICE = 1000;
/**
 * These serve as React keys as well as values, so they must differ from one another.
 */
const percentages = [20, 30, 40];

/** What one pair of shoes would earn her. */
export const MarginsSimulator = () => {
  // The starting value has to be one of the percentages above; with another number no choice would
  // be marked at first.
  const [percentage, setPercentage] = useState(20);
  // The percentage is applied to what she pays, not to what her customer pays: a plain 30 percent
  // of 1000 is 300. In the JSX the dollar sign before {earning} is ordinary text, and the number
  // follows it without formatPrice.
  const earning = percentOf(MEMBER_PRICE, percentage);
  // Her own cost plus the earning, so 1000 and 300 make a suggested price of 1300.
  const price = sum([MEMBER_PRICE, earning]);
  return (
    <View style={styles.section}>
      <Text category="t1" role="heading" style={styles.centred}>
        Simulador de ganacias
      </Text>
      <Text category="b3" style={[styles.centred, styles.quiet]}>
        Simula cuánto dinero puedes ganar vendiendo un par de zapatos a tus clientes
      </Text>
      <CustomScrollView horizontal contentContainerStyle={styles.choices}>
        {percentages.map((each) => {
          // Drives the state told to assistive technology, the border and the text colour
          // together, so what is seen and what is announced agree.
          const isChosen = each === percentage;
          // `chosen` comes after `choice` in the style array so that its padding and border win.
          // Padding and border add up to 12 + 1 = 13 on a side before and 11 + 2 = 13 after, which
          // keeps the buttons from shifting when one is pressed.
          return (
            <Pressable
              key={each}
              role="button"
              {...pressedState(isChosen)}
              style={[styles.choice, isChosen && styles.chosen]}
              onPress={() => setPercentage(each)}
            >
              <Text category="b4" style={isChosen && styles.chosenText}>
                {each}% de ganancia
              </Text>
            </Pressable>
          );
        })}
      </CustomScrollView>
      <View style={styles.card}>
        <View style={styles.product}>
          <View style={styles.picture}>
            <Picture uri={SOCIA_STORE_SAMPLE_IMAGE} />
          </View>
          <View style={styles.about}>
            <Text category="b2" style={styles.quiet}>
              Tenis Adidas Modelo XYZ
            </Text>
            <View style={[styles.bar, styles.long]} />
            <View style={styles.bar} />
          </View>
        </View>
        <Row label="Precio cliente final" amount="$1,399" spoken="1,399 pesos" />
        <Row label="Descuento por ser soci@" amount="-$399" spoken="399 pesos" />
        <Row label="Precio final de socia" amount="$1,000" spoken="1,000 pesos" />
        <Divider />
        <Row
          label="Precio de venta sugerido"
          amount={formatPrice(price)}
          spoken={`${price} pesos`}
          isStrong
        />
        <View style={styles.earning}>
          <Text category="t0">
            Ganas <Text category="t2">${earning}</Text> con esta venta
          </Text>
        </View>
      </View>
      <Text category="b12" style={[styles.centred, styles.quiet]}>
        Valores ilustrativos para la simulación
      </Text>
    </View>
  );
};

interface RowProps {
  label: string;
  amount: string;
  /**
   * Read out in place of `amount`. The discount row shows -$399 but says 399 pesos, as its label
   * already tells that it is a discount.
   */
  spoken: string;
  isStrong?: boolean;
}

/**
 * Being accessible as a whole, the row is one stop for a screen reader, which hears the label and
 * the spoken amount as one phrase instead of two separate texts.
 */
const Row = ({ label, amount, spoken, isStrong = false }: RowProps) => {
  const category = isStrong ? 'b4' : 'b3';
  return (
    <View accessible accessibilityLabel={`${label} ${spoken}`} style={styles.row}>
      <Text category={category} style={styles.label}>
        {label}
      </Text>
      <Text category={category}>{amount}</Text>
    </View>
  );
};

/**
 * Spread styles come first so that the keys after them win. In `choices`, flexGrow lets the
 * buttons be centred while they fit, and the row still scrolls once they are wider than the
 * screen.
 */
const styles = StyleSheet.create({
  section: { ...column, gap: 16 },
  centred: { textAlign: 'center', paddingHorizontal: 16 },
  quiet: { color: Colors.GRAY_800 },
  choices: { flexGrow: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 16 },
  choice: {
    minHeight: TOUCH_TARGET,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: SURFACE_RADIUS,
    borderColor: Colors.GRAY_500,
  },
  // The thicker line takes no room from the text.
  chosen: { paddingHorizontal: 11, borderWidth: 2, borderColor: Colors.BRAND_PINK_500 },
  chosenText: { color: Colors.BRAND_PINK_500 },
  card: { ...card, gap: 12, marginHorizontal: 16, paddingTop: 16, overflow: 'hidden' },
  product: { flexDirection: 'row', gap: 16, paddingHorizontal: 16 },
  picture: {
    width: 80,
    height: 80,
    padding: 4,
    borderWidth: 1,
    borderRadius: SURFACE_RADIUS,
    borderColor: Colors.GRAY_400,
    overflow: 'hidden',
  },
  about: { flex: 1, gap: 10, justifyContent: 'center' },
  bar: { width: '45%', height: 8, borderRadius: 4, backgroundColor: Colors.GRAY_300 },
  long: { width: '80%' },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  label: { flex: 1 },
  earning: { alignItems: 'center', padding: 16, backgroundColor: Colors.BRAND_GREEN_300 },
});
