import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { QuestionMark } from '@/assets/icons/QuestionMark';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Form } from '@/components/kit/Form/Form';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { OTPComponent } from '@/components/OTPComponent/OTPComponent';
import { affiliateStandby, validationStandby } from '@/state/affiliate/affiliateSlice';
import { sendOTPToPhone } from '@/state/otp/otpOperations';
import { resetOTPState } from '@/state/otp/otpSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { sheetBody } from '@/theme/sheetPadding';
import { useSheet } from '@/utils/useSheet';
import { phoneLengthValidation } from '@/utils/validationRules';
import { affiliationOnboardingSteps } from './affiliationSteps';
import type { SignUpStepProps } from './ContactInformationStep';

interface PhoneVerificationStepProps extends Pick<SignUpStepProps, 'onContinue'> {
  affiliateForm: SignUpStepProps['affiliateFormData'];
  setAffiliateFormData: SignUpStepProps['setAffiliateFormData'];
  /** Her number, once its code was right. */
  onVerified: (phone: string) => void;
  /** Sends a code as soon as the step opens. */
  sendOtp: boolean;
}

/** The number is hers when she can read what was sent to it. */
export const PhoneVerificationStep = ({
  onContinue,
  onVerified,
  affiliateForm,
  setAffiliateFormData,
  sendOtp,
}: PhoneVerificationStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const numberSheet = useSheet();
  const { mobile_telephone = '' } = affiliateForm;

  const open = useEffectEvent(() => {
    if (sendOtp) void dispatch(sendOTPToPhone(mobile_telephone));
  });
  useEffect(() => {
    open();
    return () => {
      dispatch(resetOTPState());
    };
  }, [dispatch]);

  const changeNumber = ({ change_phone }: { change_phone: string }) => {
    setAffiliateFormData({ ...affiliateForm, mobile_telephone: change_phone });
    void dispatch(sendOTPToPhone(change_phone));
    numberSheet.close();
  };

  return (
    <Screen>
      <Text category="t2" role="heading" testID="verificationTitleID">
        Ahora necesitamos verificar tu número
      </Text>
      <Text category="b3" style={styles.explanation}>
        Ingresa el código de 6 digitos que enviamos por SMS al número {mobile_telephone}
      </Text>
      <OTPComponent
        // A code that is accepted late for another number says nothing about this one.
        key={mobile_telephone}
        number={mobile_telephone}
        label="Continuar"
        onReturn={() => {
          dispatch(validationStandby());
          dispatch(affiliateStandby());
          onContinue(affiliationOnboardingSteps.contactInformation.stepNumber);
        }}
        onSubmit={() => {
          onVerified(mobile_telephone);
          onContinue(affiliationOnboardingSteps.personalData.stepNumber);
        }}
      >
        <View style={styles.number}>
          <QuestionMark width={20} height={20} color={Colors.BRAND_PINK_500} />
          <LinkButton
            label="Mi número"
            testID="changeNumberPressableTestID"
            onPress={numberSheet.open}
          />
        </View>
      </OTPComponent>
      <BottomSheetModal
        isVisible={numberSheet.isOpen}
        handleClose={numberSheet.close}
        showCloseButton
        title="Mi número"
      >
        <View testID="changeNumberModalTestID" style={sheetBody}>
          <Text category="b3" style={styles.explanation}>
            Si por alguna razón su número no es correcto, ingrese tu número de teléfono para recibir
            el código a continuación
          </Text>
          <Form defaultValues={{ change_phone: '' }} onSubmit={changeNumber}>
            <PhoneNumberInput
              name="change_phone"
              validationRules={phoneLengthValidation}
              textInputProps={{ autoFocus: true }}
            />
          </Form>
        </View>
      </BottomSheetModal>
    </Screen>
  );
};

const styles = StyleSheet.create({
  explanation: { marginTop: 8, marginBottom: 24 },
  number: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 16 },
});
