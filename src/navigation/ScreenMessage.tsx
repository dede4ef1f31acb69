import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Message } from '@/components/kit/Message/Message';
import { ScrollArea } from '@/components/kit/ScrollArea/ScrollArea';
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
  <View style={styles.screen}>
    <ScrollArea>
      <Message {...props} style={styles.message} />
    </ScrollArea>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  message: { flexGrow: 1 },
});
