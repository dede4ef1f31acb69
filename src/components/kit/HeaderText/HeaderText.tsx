import { StyleSheet, useWindowDimensions } from 'react-native';
import { Text } from '@/components/kit/Text/Text';

export const HeaderText = ({ title }: { title: string }) => {
  const { width } = useWindowDimensions();
  const isLong = title.length * LETTER > width - BESIDE;
  return (
    <Text
      category="t2"
      role="heading"
      style={[styles.title, isLong && styles.small]}
      numberOfLines={2}
    >
      {title}
    </Text>
  );
};

/** How wide a letter is, about, and what stands beside them all. */
const LETTER = 11;
const BESIDE = 64;

const styles = StyleSheet.create({
  title: { flexShrink: 1, marginLeft: 12, lineHeight: 26 },
  // Two lines fit into the header.
  small: { fontSize: 18, lineHeight: 22 },
});
