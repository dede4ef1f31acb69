import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Form } from '@/components/kit/Form/Form';
import { FormInput, type FormInputProps } from '@/components/kit/FormInput/FormInput';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface SingleInputModalProps extends Pick<FormInputProps, 'validationRules' | 'textInputProps'> {
  visible: boolean;
  title: string;
  inputLabel: string;
  buttonLabel: string;
  isLoading: boolean;
  handleClose: () => void;
  handleOnPress: (values: { input: string }) => void;
}

const MAX_LENGTH = 30;

/** A sheet that asks for one short text. */
export const SingleInputModal = ({ visible, handleClose, ...content }: SingleInputModalProps) => (
  <BottomSheetModal
    isVisible={visible}
    handleClose={handleClose}
    accessibilityLabel={content.title}
    showCloseButton
  >
    <Content {...content} />
  </BottomSheetModal>
);

const Content = ({
  title,
  inputLabel,
  buttonLabel,
  isLoading,
  validationRules,
  textInputProps,
  handleOnPress,
}: Omit<SingleInputModalProps, 'visible' | 'handleClose'>) => {
  const [length, setLength] = useState(0);
  return (
    <View style={styles.container}>
      <Text category="t2" role="heading" style={styles.title}>
        {title}
      </Text>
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
  container: { paddingHorizontal: 16, paddingBottom: 16 },
  title: { marginTop: 24, marginBottom: 32 },
  label: { flexDirection: 'row', justifyContent: 'space-between' },
  counter: { color: Colors.GRAY_800, fontVariant: ['tabular-nums'] },
  input: { marginTop: 14 },
  button: { marginTop: 0 },
});
