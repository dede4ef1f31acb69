import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CODE_LENGTH, CodeBoxes } from '@/components/kit/CodeBoxes/CodeBoxes';
import { StepButtons } from '@/components/kit/StepButtons/StepButtons';
import { Text } from '@/components/kit/Text/Text';
import {
  createOTPThunk,
  sendOTPToPhone,
  validateOTPThunk,
  validateOTPWithPhone,
} from '@/state/otp/otpOperations';
import {
  selectNewCodeValidationStatus,
  selectOTPCreationStatus,
  selectOTPValidationStatus,
} from '@/state/otp/otpSelectors';
import { resetOTPState } from '@/state/otp/otpSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { Fonts } from '@/theme/fonts';
import { getValidPhoneFormat } from '@/utils/phoneNumbers';
import { Status } from '@/utils/status';
import { toastBoard } from '@/utils/toastBoard';
import { useHeldPage } from '@/utils/useHeldPage';
import { useLatest } from '@/utils/useLatest';
import { ResendCode } from './ResendCode';
import { useCodeEntry } from './useCodeEntry';

interface OTPComponentProps {
  /** How the code reached the account that is being activated. Without it, it went to `number`. */
  type?: 'email' | 'phone';
  /** Ten national digits. */
  number?: string;
  label?: string;
  /** What else can be done about the code, above the buttons. */
  children?: ReactNode;
  onReturn: () => void;
  /** Called once the code is accepted. */
  onSubmit: (number: string) => void;
}

/** Takes the code that was sent, and sends another one on request. */
export const OTPComponent = ({
  type,
  number = '',
  label = type ? 'Continuar' : 'Guardar',
  children,
  onReturn,
  onSubmit,
}: OTPComponentProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isChecking = useSelector(selectOTPValidationStatus) === Status.LOADING;
  const sendingToNumber = useSelector(selectNewCodeValidationStatus);
  const sending = [sendingToNumber, useSelector(selectOTPCreationStatus)];
  const isSent = sending.includes(Status.SUCCESS);
  const entry = useCodeEntry();
  const checks = useLatest();

  // A code is on its way to her, and another one would make it worthless.
  useHeldPage(true, () => {
    if (!isChecking) onReturn();
  });

  const announceCode = useEffectEvent(() => {
    entry.timer.restartTimer();
    dispatch(resetOTPState());
  });
  useEffect(() => {
    if (isSent) announceCode();
  }, [isSent]);

  const requestCode = () => {
    // Each code makes the one before worthless.
    if (sending.includes(Status.LOADING)) return;
    entry.clear();
    if (type) void dispatch(createOTPThunk(type));
    else void dispatch(sendOTPToPhone(number));
  };

  const canSubmit = entry.code.length === CODE_LENGTH && !isChecking;
  const submit = async () => {
    if (!canSubmit) return;
    const isAwaited = checks.begin();
    // What is still said of the last code doesn't hold for this one.
    toastBoard.hide();
    const check = type
      ? validateOTPThunk(entry.code)
      : validateOTPWithPhone(entry.code, getValidPhoneFormat(number));
    const verdict = await dispatch(check);
    if (!isAwaited()) return;
    entry.take(verdict);
    if (verdict === 'right') onSubmit(number);
  };

  return (
    <View>
      <Text category="b1" style={styles.title}>
        Código
      </Text>
      <CodeBoxes
        value={entry.code}
        onChange={entry.change}
        isInvalid={entry.refusal !== ''}
        autoFocus={!type}
        onSubmit={submit}
      />
      {entry.refusal !== '' && (
        <Text category="b5" role="alert" testID="invalidCodeTestID" style={styles.error}>
          {entry.refusal}
        </Text>
      )}
      {sendingToNumber === Status.FAILED && (
        <Text category="b5" role="alert" style={styles.error}>
          No se pudo enviar el código, vuelve a intentarlo más tarde
        </Text>
      )}
      <View style={styles.resend}>
        <ResendCode {...entry.timer} onRequest={requestCode} />
        {children}
      </View>
      <StepButtons
        onGoBack={onReturn}
        isBackDisabled={isChecking}
        label={label}
        testID="continueButtonTestID"
        disabled={!canSubmit}
        isLoading={isChecking}
        onContinue={submit}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  title: { ...Fonts.MEDIUM, marginBottom: 8 },
  error: { marginTop: 4, color: Colors.BRAND_RED_600 },
  resend: { marginTop: 16, marginBottom: 24 },
});
