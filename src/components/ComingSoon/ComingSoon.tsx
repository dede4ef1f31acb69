import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

/** The name of something that the app will have. */
export const ComingSoon = ({ text }: { text?: string }) => (
  <View>
    <Text category="b3" style={styles.text}>
      {text}
    </Text>
    <Text category="b15" style={styles.tag}>
      Próximamente
    </Text>
  </View>
);

const styles = StyleSheet.create({
  text: { color: Colors.GRAY_600 },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    color: Colors.GRAY_800,
    backgroundColor: Colors.GRAY_200,
  },
});
