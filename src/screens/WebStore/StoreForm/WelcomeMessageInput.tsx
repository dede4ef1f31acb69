import type { Ref } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Input } from '@/components/kit/Input/Input';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface WelcomeMessageInputProps {
  value: string;
  onChange: (message: string) => void;
  /** What her clients go on reading while she types nothing. */
  kept?: string;
  isMissing?: boolean;
  ref?: Ref<TextInput>;
}

const LONGEST_MESSAGE = 160;

/** What her clients read first in her store. */
export const WelcomeMessageInput = ({
  value,
  onChange,
  kept,
  isMissing = false,
  ref,
}: WelcomeMessageInputProps) => (
  <View style={styles.field}>
    <View style={styles.line}>
      <Text category="b1">Mensaje de bienvenida</Text>
      {(value || !kept) && (
        <Text category="b12" style={styles.counter}>
          {value.length} de {LONGEST_MESSAGE} caracteres
        </Text>
      )}
    </View>
    <Input
      ref={ref}
      label="Mensaje de bienvenida"
      multiline
      maxLength={LONGEST_MESSAGE}
      value={value}
      placeholder={kept}
      status={isMissing ? 'danger' : 'primary'}
      style={styles.text}
      onChangeText={onChange}
    />
    {isMissing && (
      <Text category="b2" role="alert" style={styles.error}>
        El mensaje de bienvenida es requerido
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  field: { gap: 8 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 12,
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  counter: { color: Colors.GRAY_800 },
  error: { color: Colors.BRAND_RED_700 },
  text: { minHeight: 96, textAlignVertical: 'top' },
});
