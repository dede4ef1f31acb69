import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface BulletItemProps {
  /** A text, or a text element when there are links in it. */
  text: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

export const BulletItem = ({ text, containerStyle }: BulletItemProps) => (
  <View style={[styles.item, containerStyle]}>
    <Text category="b6" style={styles.text}>
      {'•  '}
    </Text>
    <View style={styles.rest}>
      {typeof text === 'string' ? (
        <Text category="b6" style={styles.text}>
          {text}
        </Text>
      ) : (
        text
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  item: { flexDirection: 'row' },
  text: { lineHeight: 20, color: Colors.GRAY_800 },
  rest: { flex: 1 },
});
