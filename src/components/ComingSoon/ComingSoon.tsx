import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text/Text';
import { Colors } from '@/theme/colors';

/** The name of something that the app will have. */
export const ComingSoon = ({ text }: { text?: string }) => (
  <View style={styles.row}>
    <Text category="b3" style={styles.text}>
      {text}
    </Text>
    <Text category="b12" style={styles.tag}>
      Próximamente
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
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
