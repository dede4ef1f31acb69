import { StyleSheet, View } from 'react-native';
import { CheckWithBackground } from '@/assets/icons/CheckWithBackground';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface OrderStepsProps {
  labels: string[];
  /** The step that the order has reached; past the last one, all are done. */
  position?: number;
}

/** How far an order has come, as a line from its first step to its last. */
export const OrderSteps = ({ labels, position = -1 }: OrderStepsProps) => (
  <View role="list" style={styles.row}>
    {labels.map((label, index) => {
      const isReached = index <= position;
      const isCurrent = index === position;
      return (
        <View
          key={label}
          role="listitem"
          accessible
          aria-label={`${label}, ${isReached ? 'listo' : 'pendiente'}`}
          aria-current={isCurrent ? 'step' : undefined}
          style={styles.step}
        >
          <View style={styles.track}>
            <View style={[styles.line, isReached && styles.done, index === 0 && styles.none]} />
            {isReached ? (
              <View style={[styles.reached, isCurrent && styles.current]}>
                <CheckWithBackground width={20} height={20} />
              </View>
            ) : (
              <View style={styles.marker} />
            )}
            <View
              style={[
                styles.line,
                index < position && styles.done,
                index === labels.length - 1 && styles.none,
              ]}
            />
          </View>
          <Text
            category="b15"
            style={[
              styles.label,
              labels.length > 4 && styles.closeLabel,
              isCurrent && styles.currentLabel,
            ]}
          >
            {label}
          </Text>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: -12 },
  step: { flex: 1, gap: 6 },
  track: { flexDirection: 'row', alignItems: 'center', height: 28 },
  line: { flex: 1, height: 2, backgroundColor: Colors.GRAY_400 },
  done: { backgroundColor: Colors.BRAND_PINK_500 },
  none: { backgroundColor: Colors.TRANSPARENT },
  reached: { padding: 2 },
  current: { borderWidth: 2, borderRadius: 14, borderColor: Colors.BRAND_PINK_500 },
  marker: {
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: Colors.GRAY_500,
    backgroundColor: Colors.WHITE,
  },
  // As wide as the longest word, which on a small phone is more than its step.
  label: { width: 66, alignSelf: 'center', textAlign: 'center', color: Colors.GRAY_800 },
  // On a small phone the words of five would run together.
  closeLabel: { fontSize: 11 },
  currentLabel: { color: Colors.TEXT_BLACK_500 },
});
