import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { useSpoken } from '@/components/kit/Text/useSpoken';
import { Colors } from '@/theme/colors';

interface MessageProps {
  icon?: ReactNode;
  title: string;
  text?: string;
  /** The way on, if there is one. */
  action?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Stands where content is missing: says why, and what to do. */
export const Message = ({ icon, title, text, action, onPress, style }: MessageProps) => {
  useSpoken(title, true);
  return (
    <View style={[styles.message, style]}>
      {icon}
      <Text category="t2" role="heading" style={styles.text}>
        {title}
      </Text>
      {text && (
        <Text category="b2" style={[styles.text, styles.detail]}>
          {text}
        </Text>
      )}
      {action && (
        <Button appearance="outline" style={styles.action} onPress={onPress}>
          {action}
        </Button>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  message: { alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  text: { maxWidth: 320, textAlign: 'center' },
  detail: { color: Colors.GRAY_800 },
  action: { minWidth: 200, marginTop: 12 },
});
