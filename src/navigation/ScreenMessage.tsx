import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button/Button';
import { Text } from '@/components/Text/Text';
import { Colors } from '@/theme/colors';

interface ScreenMessageProps {
  icon: ReactNode;
  title: string;
  text: string;
  action: string;
  onPress: () => void;
}

/** Stands in for a screen that can't be shown, and always offers a way on. */
export const ScreenMessage = ({ icon, title, text, action, onPress }: ScreenMessageProps) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    {icon}
    <Text category="t2" role="heading" style={styles.text}>
      {title}
    </Text>
    <Text category="b2" style={[styles.text, styles.detail]}>
      {text}
    </Text>
    <Button appearance="outline" style={styles.action} onPress={onPress}>
      {action}
    </Button>
  </ScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 32,
  },
  text: { maxWidth: 320, textAlign: 'center' },
  detail: { color: Colors.GRAY_800 },
  action: { minWidth: 200, marginTop: 12 },
});
