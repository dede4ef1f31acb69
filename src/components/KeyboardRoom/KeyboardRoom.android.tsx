import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';

/** Makes the app smaller while the keyboard is open: Android no longer does, now that apps draw to its edges. */
export const KeyboardRoom = ({ children }: { children: ReactNode }) => (
  <KeyboardAvoidingView behavior="padding" style={styles.room}>
    {children}
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ room: { flex: 1 } });
