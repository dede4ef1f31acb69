import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Message } from '@/components/kit/Message/Message';
import { ScrollArea } from '@/components/kit/ScrollArea/ScrollArea';
import { Colors } from '@/theme/colors';

interface ScreenMessageProps {
  icon: ReactNode;
  title: string;
  text: string;
  action: string;
  onPress: () => void;
  /** A second way on; the screen's own header is gone with it. */
  onBack?: () => void;
}

/** Stands in for a screen that can't be shown, and always offers a way on. */
export const ScreenMessage = ({ onBack, ...message }: ScreenMessageProps) => (
  <View style={styles.screen}>
    <ScrollArea>
      <View style={styles.middle}>
        <Message {...message} />
        {onBack && <LinkButton label="Regresar" textAlign="center" onPress={onBack} />}
      </View>
    </ScrollArea>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  middle: { flexGrow: 1, justifyContent: 'center' },
});
