import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text/Text';
import { Colors } from '@/theme/colors';

interface ComingSoonProps {
  text?: string;
  /** The tag stands below the name. */
  isNarrow?: boolean;
}

/** The name of something that the app will have. */
export const ComingSoon = ({ text, isNarrow }: ComingSoonProps) => (
  <View style={[styles.row, isNarrow && styles.narrow]}>
    <Text category="b3" style={styles.text}>
      {text}
    </Text>
    <Text category={isNarrow ? 'b15' : 'b12'} style={styles.tag}>
      Próximamente
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  narrow: { flexDirection: 'column', alignItems: 'flex-start', gap: 0 },
  text: { color: Colors.GRAY_600 },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    color: Colors.GRAY_800,
    backgroundColor: Colors.GRAY_200,
  },
});
