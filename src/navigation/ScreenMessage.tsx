import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Message } from '@/components/Message/Message';
import { Colors } from '@/theme/colors';

interface ScreenMessageProps {
  icon: ReactNode;
  title: string;
  text: string;
  action: string;
  onPress: () => void;
  /** A second way on. */
  onBack?: () => void;
}

/** Stands in for a screen that can't be shown, and always offers a way on. */
export const ScreenMessage = (props: ScreenMessageProps) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    <Message {...props} style={styles.message} />
  </ScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { flexGrow: 1 },
  message: { flex: 1 },
});
