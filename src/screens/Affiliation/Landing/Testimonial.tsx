/*
 * Shows one member's portrait, words and name on a grey card, from fixed text and a fixed picture.
 * The outer view is a single accessible element, so a screen reader hears the quote and the name
 * in one go.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { LANDING_PORTRAIT } from '@/config/links';
import { Colors } from '@/theme/colors';
import { column, SURFACE_RADIUS } from '@/theme/surfaces';

/**
 * Kept without quotation marks: the visible text adds them, while the accessibility label joins
 * the bare sentence to the name with a space.
 */
const quote =
  'Empecé vendiendo a mis vecinas. Hoy mi catálogo llega a tres colonias y yo pongo mis horarios.';
const name = 'Guadalupe Ortega, soci@ desde hace 12 años';

/** A member tells what it has meant to her. */
export const Testimonial = () => (
  <View accessible accessibilityLabel={`${quote} ${name}`} style={styles.place}>
    <View style={styles.card}>
      <View style={styles.portrait}>
        <Picture uri={LANDING_PORTRAIT} fit="cover" />
      </View>
      <Text category="t2" style={styles.text}>{`“${quote}”`}</Text>
      <Text category="b2" style={styles.name}>
        {name}
      </Text>
    </View>
  </View>
);

/**
 * The portrait is round because its radius of 80 is half of 160, and because overflow cuts off the
 * corners of the square picture.
 */
const styles = StyleSheet.create({
  place: { ...column, paddingHorizontal: 16 },
  card: {
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderRadius: SURFACE_RADIUS,
    backgroundColor: Colors.GRAY_200,
  },
  portrait: { width: 160, height: 160, borderRadius: 80, overflow: 'hidden' },
  text: { textAlign: 'center' },
  name: { color: Colors.GRAY_800, textAlign: 'center' },
});
