import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { Fonts } from '@/theme/fonts';

interface FieldProps {
  /** Of `useField`: ties label and message to the control for screen readers. */
  id: string;
  label?: string;
  /** What is wrong with the value. */
  message?: string;
  style?: StyleProp<ViewStyle>;
  pointerEvents?: ViewStyle['pointerEvents'];
  children: ReactNode;
}

/** The frame of every field of a form: label, control, message. */
export const Field = ({ id, label, message, style, pointerEvents, children }: FieldProps) => (
  <View style={[styles.field, { pointerEvents }, style]}>
    {Boolean(label) && (
      <Text id={labelId(id)} category="b1" style={styles.label}>
        {label}
      </Text>
    )}
    {children}
    {Boolean(message) && (
      <Text id={messageId(id)} category="b2" role="alert" style={styles.message}>
        {message}
      </Text>
    )}
  </View>
);

/** Of what names the control. */
export const labelId = (id: string) => `${id}label`;
const messageId = (id: string) => `${id}message`;

/** Browsers only: a control is named after its value, so its label has to be told as well. */
export const describedBy = (id: string): object => ({
  'aria-describedby': `${labelId(id)} ${messageId(id)}`,
});

const styles = StyleSheet.create({
  field: { marginBottom: 16 },
  label: { ...Fonts.MEDIUM, marginBottom: 8 },
  message: { marginTop: 4, color: Colors.BRAND_RED_600 },
});
