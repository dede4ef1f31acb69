import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Overlay } from '@/components/kit/Overlay/Overlay';
import { Colors } from '@/theme/colors';

interface ModalProps {
  visible: boolean;
  /** Called by a press beside the box and by the back button. Without it, only the content closes. */
  onClose?: () => void;
  accessibilityLabel: string;
  children: ReactNode;
}

/** A white box over the dimmed screen. */
export const Modal = ({ visible, onClose, accessibilityLabel, children }: ModalProps) => {
  if (!visible) return null;
  return (
    <Overlay fades accessibilityLabel={accessibilityLabel} onClose={onClose}>
      <View style={styles.screen}>
        <View
          style={styles.backdrop}
          onStartShouldSetResponder={() => true}
          onResponderRelease={onClose}
        />
        <View style={styles.box}>
          <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
        </View>
      </View>
    </Overlay>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.BLACK_TRANSPARENT_50 },
  box: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '100%',
    borderRadius: 8,
    backgroundColor: Colors.WHITE,
  },
  content: { padding: 20 },
});
