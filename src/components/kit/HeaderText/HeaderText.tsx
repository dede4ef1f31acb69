import { StyleSheet } from 'react-native';
import { Text } from '@/components/kit/Text/Text';

export const HeaderText = ({ title }: { title: string }) => (
  <Text category="t2" role="heading" style={styles.title} numberOfLines={1}>
    {title}
  </Text>
);

const styles = StyleSheet.create({
  title: { flexShrink: 1, marginLeft: 12, lineHeight: 26 },
});
