import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CODE_LENGTH, CodeBoxes } from '@/components/kit/CodeBoxes/CodeBoxes';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { StepButtons } from '@/components/kit/StepButtons/StepButtons';
import { Text } from '@/components/kit/Text/Text';
import { ResendCode } from '@/components/OTPComponent/ResendCode';
import { useCodeEntry } from '@/components/OTPComponent/useCodeEntry';
import { explainFailure } from '@/services/connection';
import { type CodeSending, generateOTPVerification, isOTPValid } from '@/services/creditService';
import { forgetCode, sendCode } from '@/services/sentCodes';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';
import { Status } from '@/utils/status';
import { showToastError } from '@/utils/toast';
import { toastBoard } from '@/utils/toastBoard';
import { useLatest } from '@/utils/useLatest';

interface CreditOTPModalProps {
  isVisible: boolean;
  handleClose: () => void;
  /** The code was right; some answers bring no proof of it. */
  onSuccessValidation: (orderPaymentToken: string | null) => void;
}

/** A code by SMS proves that her credit line may pay. Each opening sends one. */
export const CreditOTPModal = ({ isVisible, handleClose, ...props }: CreditOTPModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={handleClose}
    showCloseButton
    accessibilityLabel="Verificación con teléfono celular"
  >
    <Verification {...props} onReturn={handleClose} />
  </BottomSheetModal>
);

const Verification = ({
  onReturn,
  onSuccessValidation,
}: Pick<CreditOTPModalProps, 'onSuccessValidation'> & { onReturn: () => void }) => {
  const customerId = useSelector(selectUserCustomerId);
  const entry = useCodeEntry();
  const checks = useLatest();
  const requests = useLatest();
  const [request, setRequest] = useState<Status>(Status.LOADING);
  const [isUnconfirmed, setUnconfirmed] = useState(false);
  /** Where the code went: she may have another number by now. */
  const [phone, setPhone] = useState<string>();
  const [isChecking, setChecking] = useState(false);

  const requestCode = async () => {
    const isAwaited = requests.begin();
    setRequest(Status.LOADING);
    entry.clear();
    entry.timer.restartTimer();
    try {
      // Nothing more is known of a code that was sent before the phone ended the app.
      let sending: CodeSending = { shouldEnableNumber: false };
      await sendCode({ purpose: 'credit', to: customerId }, async () => {
        sending = await generateOTPVerification(customerId);
      });
      if (sending.shouldEnableNumber) void forgetCode();
      if (!isAwaited()) return;
      setUnconfirmed(sending.shouldEnableNumber);
      setPhone(sending.masked_phone);
      setRequest(Status.SUCCESS);
      entry.timer.restartTimer();
    } catch (error) {
      if (!isAwaited()) return;
      showToastError(explainFailure(error));
      setRequest(Status.FAILED);
    }
  };
  const begin = useEffectEvent(() => void requestCode());
  useEffect(() => begin(), []);

  const canSubmit = entry.code.length === CODE_LENGTH && !isChecking && !isUnconfirmed;
  const submit = async () => {
    if (!canSubmit) return;
    const isAwaited = checks.begin();
    toastBoard.hide();
    setChecking(true);
    try {
      const { valid, orderPaymentToken } = await isOTPValid(customerId, entry.code);
      if (valid) void forgetCode();
      if (!isAwaited()) return;
      entry.take(valid ? 'right' : 'wrong');
      if (valid) onSuccessValidation(orderPaymentToken);
    } catch (error) {
      // Nobody knows whether the code was right, so nobody calls it wrong.
      if (isAwaited()) {
        entry.take('unjudged');
        showToastError(explainFailure(error));
      }
    }
    setChecking(false);
  };

  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      <Text category="t1" role="heading">
        Verificación con teléfono celular
      </Text>
      {request === Status.LOADING && <ActivityIndicator />}
      {request === Status.FAILED && (
        <Text category="b3" style={styles.grey}>
          Lo sentimos. No pudimos generar un código de verificación. Por favor, intenta nuevamente
          más tarde.
        </Text>
      )}
      {request === Status.SUCCESS && isUnconfirmed && (
        <AlertContainer
          type="warning"
          message="Necesitas acudir a un módulo de Finavel para confirmar tu número telefónico y así poder usar tu crédito"
        />
      )}
      {request === Status.SUCCESS && !isUnconfirmed && (
        <>
          <Text category="b3" style={styles.grey}>
            Para usar tu crédito, ingresa el código de 6 dígitos que enviamos por SMS a tu teléfono
            celular <Text category="b4">{phone}</Text>
          </Text>
          <Text category="b1">Código</Text>
          <CodeBoxes
            value={entry.code}
            isInvalid={entry.refusal !== ''}
            autoFocus
            onChange={entry.change}
            onSubmit={() => void submit()}
          />
          {entry.refusal !== '' && (
            <Text category="b5" role="alert" testID="invalidCodeTestID" style={styles.error}>
              {entry.refusal}
            </Text>
          )}
        </>
      )}
      {!isUnconfirmed && request !== Status.LOADING && (
        <ResendCode
          {...entry.timer}
          codeSent={entry.timer.codeSent && request !== Status.FAILED}
          onRequest={() => void requestCode()}
        />
      )}
      <StepButtons
        onGoBack={onReturn}
        disabled={!canSubmit}
        isLoading={isChecking}
        onContinue={() => void submit()}
      />
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetPadding, gap: 14 },
  grey: { color: Colors.GRAY_800 },
  error: { color: Colors.BRAND_RED_600 },
});
