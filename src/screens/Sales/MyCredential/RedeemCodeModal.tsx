import { StyleSheet } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Form } from '@/components/kit/Form/Form';
import { FormInput, type FormInputProps } from '@/components/kit/FormInput/FormInput';
import { Text } from '@/components/kit/Text/Text';
import { sheetPadding } from '@/theme/sheetPadding';

interface RedeemCodeModalProps extends Pick<FormInputProps, 'validationRules' | 'textInputProps'> {
  visible: boolean;
  isLoading: boolean;
  title: string;
  subtitle: string;
  inputLabel: string;
  buttonLabel: string;
  handleClose: () => void;
  handleOnPress: (values: { input: string }) => void;
}

/** Asks for one code of digits. */
export const RedeemCodeModal = ({
  visible,
  isLoading,
  title,
  subtitle,
  inputLabel,
  buttonLabel,
  handleClose,
  handleOnPress,
  ...field
}: RedeemCodeModalProps) => (
  <BottomSheetModal
    isVisible={visible}
    handleClose={handleClose}
    accessibilityLabel={title}
    showCloseButton
  >
    <CustomScrollView contentContainerStyle={styles.content}>
      <Text category="t2" role="heading" style={styles.text}>
        {title}
      </Text>
      <Text category="b2" style={styles.text}>
        {subtitle}
      </Text>
      <Form<{ input: string }>
        defaultValues={{ input: '' }}
        formButtonLabel={buttonLabel}
        isLoading={isLoading}
        onSubmit={handleOnPress}
      >
        <FormInput
          name="input"
          label={inputLabel}
          keyboardType="number-pad"
          validateOnBlur
          {...field}
        />
      </Form>
    </CustomScrollView>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  content: { ...sheetPadding, gap: 12 },
  text: { textAlign: 'center' },
});
