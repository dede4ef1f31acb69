import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { ContactStepsProps } from '@/components/EditableContactField/contactModal';
import { Form } from '@/components/kit/Form/Form';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { Text } from '@/components/kit/Text/Text';
import { OTPComponent } from '@/components/OTPComponent/OTPComponent';
import { TRY_LATER_MESSAGE } from '@/services/connection';
import { takeLeftCode } from '@/services/sentCodes';
import { sendOTPToPhone } from '@/state/otp/otpOperations';
import { selectNewCodeValidationStatus } from '@/state/otp/otpSelectors';
import { resetOTPState } from '@/state/otp/otpSlice';
import { updateUserPersonalDataThunk } from '@/state/personalData/personalDataOperations';
import type { AppDispatch, AppThunk } from '@/state/store';
import { Colors } from '@/theme/colors';
import { getValidPhoneFormat } from '@/utils/phoneNumbers';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { useHeldSheet } from '@/utils/useHeldPage';
import { useLatest } from '@/utils/useLatest';
import { phoneLengthValidation } from '@/utils/validationRules';

interface PhoneNumberStepsProps extends ContactStepsProps {
  texts: {
    title: string;
    explanation?: string;
    field?: string;
    submit?: string;
    codeTitle: string;
    codeExplanation: string;
    codeSubmit?: string;
  };
}

/** Takes a new mobile number, and then the code that proves that it is hers. */
export const PhoneNumberSteps = ({ texts, onDone, onChangeValue }: PhoneNumberStepsProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isSending = useSelector(selectNewCodeValidationStatus) === Status.LOADING;
  const requests = useLatest();
  const [number, setNumber] = useState('');
  const [isCodeStep, setCodeStep] = useState(false);
  useHeldSheet(isCodeStep);

  useEffect(() => {
    void takeLeftCode(({ purpose }) => purpose === 'phone').then((code) => {
      if (!code) return;
      setNumber(code.to);
      setCodeStep(true);
    });
    return () => void dispatch(resetOTPState());
  }, [dispatch]);

  const sendCode = async ({ mobilePhone }: { mobilePhone: string }) => {
    const isAwaited = requests.begin();
    setNumber(mobilePhone);
    const { how } = await dispatch(sendOTPToPhone(mobilePhone));
    if (how === 'failed') showToastError(TRY_LATER_MESSAGE);
    if (how === 'done' && isAwaited()) setCodeStep(true);
  };

  const finish = () => {
    onDone();
    if (onChangeValue) onChangeValue(getValidPhoneFormat(number));
    else void dispatch(savePhoneNumber(number));
  };

  if (isCodeStep) {
    return (
      <View testID="verifyNewPhoneComponent">
        <Text category="t1" role="heading">
          {texts.codeTitle}
        </Text>
        <Text category="b5" style={styles.explanation}>
          {texts.codeExplanation} <Text category="b11">{number}</Text>
        </Text>
        <OTPComponent
          number={number}
          label={texts.codeSubmit}
          onReturn={() => {
            setCodeStep(false);
            dispatch(resetOTPState());
          }}
          onSubmit={finish}
        />
      </View>
    );
  }
  return (
    <View testID="newPhoneComponent">
      <Text category="t2" role="heading">
        {texts.title}
      </Text>
      <Text category="b5" style={styles.explanation}>
        {texts.explanation}
      </Text>
      <Form
        defaultValues={{ mobilePhone: number }}
        formButtonLabel={texts.submit}
        isLoading={isSending}
        onSubmit={sendCode}
      >
        <PhoneNumberInput
          name="mobilePhone"
          testID="changePhoneInput"
          label={texts.field}
          validationRules={phoneLengthValidation}
          textInputProps={{ autoFocus: true }}
        />
      </Form>
    </View>
  );
};

/** The user state takes the number only when the account has it. Answers whether it does. */
export const savePhoneNumber =
  (number: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const mobile_telephone = getValidPhoneFormat(number);
    const { how } = await dispatch(updateUserPersonalDataThunk({ mobile_telephone }));
    if (how === 'failed') showToastError(TRY_LATER_MESSAGE);
    return how === 'done';
  };

const styles = StyleSheet.create({
  explanation: { marginTop: 8, marginBottom: 24, color: Colors.GRAY_800 },
});
