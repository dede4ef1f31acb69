import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  type ContactStepsProps,
  contactModal,
} from '@/components/EditableContactField/contactModal';
import { Form } from '@/components/kit/Form/Form';
import { PhoneNumberInput } from '@/components/kit/PhoneNumberInput/PhoneNumberInput';
import { Text } from '@/components/kit/Text/Text';
import { OTPComponent } from '@/components/OTPComponent/OTPComponent';
import { sendCodeToPhone } from '@/components/OTPComponent/sendCodeToPhone';
import { TRY_LATER_MESSAGE } from '@/services/connection';
import { selectNewCodeValidationStatus } from '@/state/otp/otpSelectors';
import { resetOTPState } from '@/state/otp/otpSlice';
import { updateUserPersonalDataThunk } from '@/state/personalData/personalDataOperations';
import type { AppDispatch, AppThunk } from '@/state/store';
import { Colors } from '@/theme/colors';
import { getValidPhoneFormat } from '@/utils/phoneNumbers';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { useLatest } from '@/utils/useLatest';
import { phoneLengthValidation } from '@/utils/validationRules';

const Steps = ({ onDone, onChangeValue }: ContactStepsProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isSending = useSelector(selectNewCodeValidationStatus) === Status.LOADING;
  const requests = useLatest();
  const [number, setNumber] = useState('');
  const [isCodeStep, setCodeStep] = useState(false);

  useEffect(
    () => () => {
      dispatch(resetOTPState());
    },
    [dispatch],
  );

  const sendCode = async ({ mobilePhone }: { mobilePhone: string }) => {
    const isAwaited = requests.begin();
    setNumber(mobilePhone);
    if ((await dispatch(sendCodeToPhone(mobilePhone))) && isAwaited()) setCodeStep(true);
  };

  const finish = () => {
    onDone();
    if (onChangeValue) onChangeValue(getValidPhoneFormat(number));
    else void dispatch(saveNumber(number));
  };

  if (isCodeStep) {
    return (
      <>
        <Text category="t1" role="heading">
          Verificar tu número
        </Text>
        <Text category="b5" style={styles.explanation}>
          Ingresa el código de 6 digitos que enviamos por SMS al número {number}
        </Text>
        <OTPComponent
          number={number}
          onReturn={() => {
            setCodeStep(false);
            dispatch(resetOTPState());
          }}
          onSubmit={finish}
        />
      </>
    );
  }
  return (
    <>
      <Text category="t2" role="heading">
        Mi número
      </Text>
      <Text category="b5" style={styles.explanation}>
        Ingresa tu celular de contacto, recibirás un código de confirmación
      </Text>
      <Form
        defaultValues={{ mobilePhone: number }}
        formButtonLabel="Guardar"
        isLoading={isSending}
        onSubmit={sendCode}
      >
        <PhoneNumberInput
          name="mobilePhone"
          validationRules={phoneLengthValidation}
          textInputProps={{ autoFocus: true }}
        />
      </Form>
    </>
  );
};

/** Changes a mobile number once a code has proven that it is hers. */
export const UpdatePhoneNumberModal = contactModal('Cambiar mi número', Steps);

/** The user state takes the number only when the account has it. */
const saveNumber =
  (number: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const mobile_telephone = getValidPhoneFormat(number);
    const { how } = await dispatch(updateUserPersonalDataThunk({ mobile_telephone }));
    if (how === 'failed') showToastError(TRY_LATER_MESSAGE);
  };

const styles = StyleSheet.create({
  explanation: { marginTop: 8, marginBottom: 24, color: Colors.GRAY_800 },
});
