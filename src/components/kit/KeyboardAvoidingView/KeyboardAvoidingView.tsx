import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';

/** The body of a screen with a form: it fills the screen, and keeps the field in use in sight. */
export const KeyboardAvoidingView = ({
  style,
  contentContainerStyle,
  ...props
}: ComponentProps<typeof CustomScrollView>) => (
  <CustomScrollView
    {...props}
    style={[styles.body, style]}
    contentContainerStyle={[styles.content, contentContainerStyle]}
  />
);

const styles = StyleSheet.create({ body: { flex: 1 }, content: { flexGrow: 1 } });
