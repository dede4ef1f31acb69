import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  type ContactStepsProps,
  contactModal,
} from '@/components/EditableContactField/contactModal';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Form } from '@/components/kit/Form/Form';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { Text } from '@/components/kit/Text/Text';
import { takeLeftCode } from '@/services/sentCodes';
import type { Outcome } from '@/state/operations';
import {
  sendOTPtoEmailThunk,
  updateEmailThunk,
  validateEmailThunk,
  validateOTPEmailThunk,
} from '@/state/personalData/personalDataOperations';
import { selectPersonalDataState } from '@/state/personalData/personalDataSelectors';
import { personalDataReset, setUpdateEmailError } from '@/state/personalData/personalDataSlice';
import type { AppDispatch, AppThunk } from '@/state/store';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { Fonts } from '@/theme/fonts';
import { Status } from '@/utils/status';
import { useHeldSheet } from '@/utils/useHeldPage';
import { useLatest } from '@/utils/useLatest';
import { EMAIL_REGEX, emailVal } from '@/utils/validationRules';
import { EmailOTPComponent } from './EmailOTPComponent';

const Steps = ({ onDone, onChangeValue }: ContactStepsProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { emailStatus, emailValidationStatus, updateEmailError } =
    useSelector(selectPersonalDataState);
  const own = useSelector(selectUserPersonalData)?.email?.toLowerCase();
  const sendings = useLatest();
  const checks = useLatest();
  const [email, setEmail] = useState('');
  const [isCodeStep, setCodeStep] = useState(false);
  useHeldSheet(isCodeStep);

  useEffect(() => {
    void takeLeftCode(({ purpose }) => purpose === 'email').then((code) => {
      if (!code) return;
      setEmail(code.to);
      setCodeStep(true);
    });
    return () => void dispatch(personalDataReset());
  }, [dispatch]);

  /** How it ended; nothing once the sheet has gone or she has tried again. */
  const run = async (
    attempts: ReturnType<typeof useLatest>,
    operation: AppThunk<Promise<Outcome>>,
  ) => {
    const isAwaited = attempts.begin();
    dispatch(setUpdateEmailError(''));
    const { how } = await dispatch(operation);
    return isAwaited() ? how : undefined;
  };

  const sendCode = async () => {
    const outcome = await run(sendings, sendOTPtoEmailThunk(email));
    if (outcome === 'failed') onDone();
  };

  const checkEmail = async () => {
    // A member who hides her address from her clients may show it again.
    if (!onChangeValue || email.toLowerCase() !== own) {
      const outcome = await run(checks, validateEmailThunk(email));
      if (outcome === 'failed') onDone();
      if (outcome !== 'done') return;
    }
    setCodeStep(true);
    await sendCode();
  };

  const checkCode = async (code: string) => {
    const check = onChangeValue
      ? validateOTPEmailThunk(email, code)
      : updateEmailThunk(email, code);
    const outcome = await run(checks, check);
    if (outcome !== 'done') return;
    onDone();
    onChangeValue?.(email);
  };

  return (
    <>
      <Text category="t2" role="heading">
        Cambiar mi correo
      </Text>
      <Text category="b3" style={styles.explanation}>
        Si por alguna razón tu correo no es correcto, ingresa tu correo de contacto para recibir el
        código a continuación
      </Text>
      {isCodeStep ? (
        <>
          <Text category="b1" style={styles.label}>
            Código
          </Text>
          <EmailOTPComponent
            onRequestCode={sendCode}
            onCodeFilled={checkCode}
            error={updateEmailError === 'otp-error' ? 'OTP Incorrecto' : ''}
            isUnjudged={updateEmailError === 'update-error'}
          />
          <View style={styles.progress}>
            {emailStatus === Status.LOADING && <ActivityIndicator />}
          </View>
        </>
      ) : (
        <Form
          disabled={!EMAIL_REGEX.test(email)}
          isLoading={emailValidationStatus === Status.LOADING}
          submitButtonTestID="updateEmailSubmitButton"
          onSubmit={checkEmail}
        >
          <FormInput
            name="email"
            label="Correo electrónico *"
            testID="email"
            keyboardType="email-address"
            showError={false}
            validationRules={emailVal}
            textInputProps={{
              autoComplete: 'email',
              autoFocus: true,
              maxLength: 100,
            }}
            onChangeText={setEmail}
          />
        </Form>
      )}
    </>
  );
};

/** Takes an e-mail address that nobody else uses, once a code has proven that it is hers. */
export const UpdateEmailModal = contactModal('Cambiar mi correo', Steps);

const styles = StyleSheet.create({
  explanation: { marginTop: 8, marginBottom: 24, color: Colors.GRAY_800 },
  label: { ...Fonts.MEDIUM, marginBottom: 8 },
  progress: { height: 10, marginTop: 16 },
});
