import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Form } from '@/components/kit/Form/Form';
import { FormInput, type FormInputProps } from '@/components/kit/FormInput/FormInput';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { sheetBody } from '@/theme/sheetPadding';

export interface SingleInputFormProps
  extends Pick<FormInputProps, 'validationRules' | 'textInputProps'> {
  inputLabel: string;
  buttonLabel: string;
  isLoading: boolean;
  handleOnPress: (values: { input: string }) => void;
}

const MAX_LENGTH = 30;

/** What a sheet holds that asks for one short text. */
export const SingleInputForm = ({
  inputLabel,
  buttonLabel,
  isLoading,
  validationRules,
  textInputProps,
  handleOnPress,
}: SingleInputFormProps) => {
  const [length, setLength] = useState(0);
  return (
    <View style={styles.container}>
      <View style={styles.label}>
        <Text category="b9">{inputLabel}</Text>
        <Text category="b6" style={styles.counter}>
          {length}/{MAX_LENGTH}
        </Text>
      </View>
      <Form<{ input: string }>
        formButtonLabel={buttonLabel}
        isLoading={isLoading}
        submitButtonStyle={styles.button}
        onSubmit={handleOnPress}
      >
        <FormInput
          name="input"
          testID="modal-input"
          validateOnBlur
          keyboardType="default"
          validationRules={validationRules}
          textInputProps={{
            'aria-label': `Ingresar ${inputLabel}`,
            autoFocus: true,
            ...textInputProps,
          }}
          customContainerStyle={styles.input}
          onChangeText={(text) => setLength(text.length)}
        />
      </Form>
    </View>
  );
};

const styles = StyleSheet.create({
  container: sheetBody,
  label: { flexDirection: 'row', justifyContent: 'space-between' },
  counter: { color: Colors.GRAY_800, fontVariant: ['tabular-nums'] },
  input: { marginTop: 14 },
  button: { marginTop: 0 },
});
