import { StyleSheet } from 'react-native';
import { BottomSheetModal } from '@/components/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/CustomScrollView/CustomScrollView';
import { Form } from '@/components/Form/Form';
import { FormInput, type FormInputProps } from '@/components/FormInput/FormInput';
import { Text } from '@/components/Text/Text';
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
