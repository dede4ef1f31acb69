import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { Fonts } from '@/theme/fonts';
import { COLUMN_WIDTH, column } from '@/theme/surfaces';

interface StepsHeaderProps {
  /** Counted from 0. */
  current: number;
  stepsTitles: readonly string[];
}

/** Tells where in a flow of several steps she is. */
export const StepsHeader = ({ current, stepsTitles }: StepsHeaderProps) => (
  <View style={styles.header}>
    <View style={styles.texts}>
      <Text category="b3" style={styles.step}>
        Paso {current + 1}{' '}
        <Text category="b3" style={styles.quiet}>
          de {stepsTitles.length}
        </Text>
      </Text>
      <Text category="b11" role="heading" aria-live="polite" style={[styles.title, styles.quiet]}>
        {stepsTitles[current]}
      </Text>
    </View>
    <View aria-hidden style={styles.segments}>
      {stepsTitles.map((title, index) => (
        <View key={title} style={[styles.segment, index <= current && styles.done]} />
      ))}
    </View>
    <View aria-hidden style={styles.ground} />
  </View>
);

const styles = StyleSheet.create({
  // As wide as the fields of its steps, which have a margin within their column.
  header: { ...column, maxWidth: COLUMN_WIDTH - 32 },
  texts: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginBottom: 8,
  },
  step: { ...Fonts.MEDIUM, flexShrink: 0, color: Colors.TEXT_BLACK_500 },
  title: { ...Fonts.MEDIUM, flexShrink: 1, textAlign: 'right' },
  quiet: { color: Colors.GRAY_800 },
  segments: { flexDirection: 'row' },
  segment: { flex: 1, height: 2, backgroundColor: Colors.WHITE },
  done: { backgroundColor: Colors.BRAND_PINK_500 },
  ground: { height: 4, backgroundColor: Colors.GRAY_200 },
});
