import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import type { TextCategory } from '@/theme/textCategories';

interface ValueRowProps {
  label: string;
  /** Below the label. */
  detail?: string | null;
  value?: string;
  /** How screen readers say the value. */
  spoken?: string;
  category?: TextCategory;
  /** Where the value stands out from its label. */
  valueCategory?: TextCategory;
  isLabelQuiet?: boolean;
  valueStyle?: StyleProp<TextStyle>;
}

/** What something is at the left, and how much or which at the right. */
export const ValueRow = ({
  label,
  detail,
  value,
  spoken,
  category = 'b2',
  valueCategory = category,
  isLabelQuiet = false,
  valueStyle,
}: ValueRowProps) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <Text category={category} style={isLabelQuiet && styles.quiet}>
        {label}
      </Text>
      {detail && (
        <Text category="b12" style={styles.quiet}>
          {detail}
        </Text>
      )}
    </View>
    <Text category={valueCategory} aria-label={spoken} style={[styles.value, valueStyle]}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  label: { flexShrink: 1 },
  quiet: { color: Colors.GRAY_800 },
  // An amount stays whole however long its label is; a name breaks before the label does.
  value: { flexShrink: 0, maxWidth: '65%', textAlign: 'right' },
});
