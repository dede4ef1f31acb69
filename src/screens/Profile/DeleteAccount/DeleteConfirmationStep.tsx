import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Form } from '@/components/kit/Form/Form';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { Text } from '@/components/kit/Text/Text';
import { showAlert } from '@/platform/dialog';
import {
  selectUserCustomerId,
  selectUserIsSocia,
  selectUserPersonalData,
} from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { Fonts } from '@/theme/fonts';
import type { RuleSet } from '@/utils/validationRules';

const WORD = 'Borrar';

const sameWord: RuleSet = {
  required: 'Este campo es requerido',
  validate: (value) => value === WORD || 'La palabra debe coincidir exactamente',
};

export const DeleteConfirmationStep = ({ onContinue }: { onContinue: () => void }) => {
  const isSocia = useSelector(selectUserIsSocia);
  const customerId = useSelector(selectUserCustomerId);
  const email = useSelector(selectUserPersonalData)?.email;
  const confirm = () =>
    showAlert({
      title: 'Eliminar cuenta',
      message: 'Al presionar "Sí", tu cuenta será eliminada de la App. ¿Deseas continuar?',
      buttons: [
        { text: 'Sí', style: 'destructive', onPress: onContinue },
        { text: 'No', style: 'cancel' },
      ],
    });
  return (
    <Form defaultValues={{ match_word: '' }} onSubmit={confirm}>
      {/* Who has two accounts may be in the one that she wants to keep. */}
      <Text category="b4" style={styles.text}>
        {['Vas a eliminar esta cuenta:', email, isSocia && `ID socia ${customerId}`]
          .filter(Boolean)
          .join('\n')}
      </Text>
      <Text category="b2" style={styles.text}>
        Ya no verás en la App tus pedidos ni cómo pagar lo que debes
        {isSocia && ', ni las órdenes y los pagos de tus clientes'}. Anota antes lo que necesites.
      </Text>
      <Text category="b3" style={styles.text}>
        Para eliminar tu cuenta de la App, escribe la palabra{' '}
        <Text category="b3" style={styles.word}>
          {WORD}
        </Text>
      </Text>
      <FormInput
        name="match_word"
        validationRules={sameWord}
        validateOnBlur
        autoCapitalize={false}
        textInputProps={{ label: `la palabra ${WORD}`, autoComplete: 'off' }}
      />
    </Form>
  );
};

const styles = StyleSheet.create({
  text: { marginVertical: 16 },
  word: { ...Fonts.BOLD, color: Colors.GRAY_800 },
});
