import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { OTPComponent } from '@/components/OTPComponent/OTPComponent';
import { Colors } from '@/theme/colors';

interface CodeVerificationProps {
  type: 'email' | 'phone';
  /** The address or number that the code went to, as far as it may be shown. */
  value?: string;
  onReturn: () => void;
  /** The code was right. */
  onSubmit: () => void;
}

/** Asks for the code that was sent to the contact on file. */
export const CodeVerification = ({ type, value, onReturn, onSubmit }: CodeVerificationProps) => (
  <View>
    <Text category="t1" role="heading" style={styles.title}>
      Verificación con {type === 'phone' ? 'teléfono celular' : 'correo electrónico'}
    </Text>
    <Text category="b3" style={styles.instruction}>
      Ingresa el código de 6 digitos que enviamos{' '}
      {type === 'phone' ? 'por SMS al número' : 'a tu correo electrónico'}{' '}
      <Text category="b4">{value}</Text>
    </Text>
    <OTPComponent type={type} onReturn={onReturn} onSubmit={onSubmit} />
  </View>
);

const styles = StyleSheet.create({
  title: { marginBottom: 12 },
  instruction: { marginBottom: 24, color: Colors.GRAY_800 },
});
