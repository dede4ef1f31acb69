import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Form } from '@/components/kit/Form/Form';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import { noBlank } from '@/utils/validationRules';

const OTHER = 'Otros';
const reasons = [
  'No he tenido una buena experiencia con la app',
  'Prefiero usar los catálogos impresos y comprar en tienda',
  'Ya tengo otra cuenta',
  OTHER,
];

export const DeleteReasonStep = ({ onContinue }: { onContinue: (reason: string) => void }) => {
  const [chosen, setChosen] = useState(reasons[0] ?? '');
  return (
    <Form
      defaultValues={{ reason: '' }}
      onSubmit={({ reason }) => onContinue(chosen === OTHER ? reason : chosen)}
    >
      <HeldForm />
      <Text category="b3" role="heading" style={styles.question}>
        Selecciona el motivo por el que deseas eliminar tu cuenta
      </Text>
      <View role="radiogroup" style={styles.reasons}>
        {reasons.map((reason) => (
          <Radio key={reason} checked={reason === chosen} onPress={() => setChosen(reason)}>
            {reason}
          </Radio>
        ))}
      </View>
      {chosen === OTHER && (
        <FormInput
          name="reason"
          label="Aquí puedes describir con más detalle la situación"
          validationRules={noBlank}
          multiline
        />
      )}
    </Form>
  );
};

const styles = StyleSheet.create({
  question: { marginVertical: 8 },
  reasons: { gap: 8, marginBottom: 16 },
});
