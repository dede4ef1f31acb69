import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CODE_LENGTH, CodeBoxes } from '@/components/kit/CodeBoxes/CodeBoxes';
import { StepButtons } from '@/components/kit/StepButtons/StepButtons';
import { Text } from '@/components/kit/Text/Text';
import { ResendCode } from '@/components/OTPComponent/ResendCode';
import { useCodeTimer } from '@/components/OTPComponent/useCodeTimer';
import { explainFailure } from '@/services/connection';
import { generateOTPVerification, isOTPValid } from '@/services/creditService';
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
  const timer = useCodeTimer();
  const checks = useLatest();
  const requests = useLatest();
  const [request, setRequest] = useState<Status>(Status.LOADING);
  const [isUnconfirmed, setUnconfirmed] = useState(false);
  const [code, setCode] = useState('');
  const [isInvalid, setInvalid] = useState(false);
  const [isChecking, setChecking] = useState(false);

  const requestCode = async () => {
    const isAwaited = requests.begin();
    setRequest(Status.LOADING);
    setInvalid(false);
    setCode('');
    timer.restartTimer();
    try {
      const answer = await generateOTPVerification(customerId);
      if (!isAwaited()) return;
      setUnconfirmed(answer !== true);
      setRequest(Status.SUCCESS);
      timer.restartTimer();
    } catch (error) {
      if (!isAwaited()) return;
      showToastError(explainFailure(error));
      setRequest(Status.FAILED);
    }
  };
  const begin = useEffectEvent(() => void requestCode());
  useEffect(() => begin(), []);

  const canSubmit = code.length === CODE_LENGTH && !isChecking && !isUnconfirmed;
  const submit = async () => {
    if (!canSubmit) return;
    const isAwaited = checks.begin();
    toastBoard.hide();
    setChecking(true);
    try {
      const { valid, orderPaymentToken } = await isOTPValid(customerId, code);
      if (!isAwaited()) return;
      setInvalid(!valid);
      if (valid) onSuccessValidation(orderPaymentToken);
    } catch (error) {
      // Nobody knows whether the code was right, so nobody calls it wrong.
      if (isAwaited()) showToastError(explainFailure(error));
    }
    setChecking(false);
  };

  return (
    <View style={styles.content}>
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
            celular
          </Text>
          <Text category="b1">Código</Text>
          <CodeBoxes
            value={code}
            isInvalid={isInvalid}
            autoFocus
            onChange={(digits) => {
              setCode(digits);
              setInvalid(false);
            }}
            onSubmit={() => void submit()}
          />
          {isInvalid && (
            <Text category="b5" role="alert" testID="invalidCodeTestID" style={styles.error}>
              Código inválido
            </Text>
          )}
        </>
      )}
      {!isUnconfirmed && request !== Status.LOADING && (
        <ResendCode
          {...timer}
          codeSent={timer.codeSent && request !== Status.FAILED}
          onRequest={() => void requestCode()}
        />
      )}
      <StepButtons
        onGoBack={onReturn}
        disabled={!canSubmit}
        isLoading={isChecking}
        onContinue={() => void submit()}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetPadding, gap: 14 },
  grey: { color: Colors.GRAY_800 },
  error: { color: Colors.BRAND_RED_600 },
});
