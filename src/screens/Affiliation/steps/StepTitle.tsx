import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

/** Over the fields of a step. */
export const StepTitle = ({ title }: { title: string }) => (
  <View style={styles.title}>
    <Text category="t2" role="heading">
      {title}
    </Text>
    <Text category="b2" style={styles.note}>
      * Campos obligatorios
    </Text>
  </View>
);

const styles = StyleSheet.create({
  title: { gap: 8, marginBottom: 16 },
  note: { color: Colors.GRAY_800 },
});
