import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CorvessaLogo } from '@/assets/icons/CorvessaLogo';
import { StepsHeader } from '@/components/kit/StepsHeader/StepsHeader';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { useKnownAccount } from '@/screens/Auth/SignInStep/useKnownAccount';
import { selectAnswersVerification, selectChoosenValidation } from '@/state/login/loginSelectors';
import { loginResetStatus } from '@/state/login/loginSlice';
import { selectOTPValidationStatus } from '@/state/otp/otpSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';
import { Status } from '@/utils/status';
import { ActivationMethod } from './ActivationMethod';
import { PasswordCreation } from './PasswordCreation';
import { Verification } from './Verification';
import { VerificationQuestions } from './VerificationQuestions';

const accountActivationStepsTitles = [
  'Método de verificación',
  'Verificación de identidad',
  'Información de cuenta',
];

/** Lets her prove that an account is hers, choose its password, and come in. */
export const AccountActivationScreen = ({
  navigation,
  route,
}: FlowScreenProps<AuthRoutes, 'AccountActivation'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const [step, setStep] = useState<number>(route.params?.step ?? 0);
  const method = useSelector(selectChoosenValidation);
  const mayChoosePassword = useProof();
  useKnownAccount(navigation);

  useEffect(() => void dispatch(loginResetStatus()), [dispatch]);

  return (
    <View style={styles.screen}>
      <View style={styles.top}>
        <View style={styles.logo}>
          <CorvessaLogo width={104} height={64} />
        </View>
        <StepsHeader current={step} stepsTitles={accountActivationStepsTitles} />
      </View>
      {step === 0 && (
        <ActivationMethod
          navigation={navigation}
          previousRoute={route.params?.previousRoute}
          onContinue={setStep}
        />
      )}
      {step === 1 &&
        (method?.type === 'questions' ? (
          <VerificationQuestions navigation={navigation} onContinue={setStep} />
        ) : (
          <Verification onContinue={setStep} />
        ))}
      {step === 2 && mayChoosePassword && (
        <PasswordCreation navigation={navigation} onContinue={setStep} />
      )}
    </View>
  );
};

/** Whether she has proved who she is. It stays so while signing in empties what was there before. */
const useProof = () => {
  const hasAnswered = useSelector(selectAnswersVerification)?.status === 'SUCCESS';
  const hasCode = useSelector(selectOTPValidationStatus) === Status.SUCCESS;
  const [isProved, setProved] = useState(false);
  if (!isProved && (hasAnswered || hasCode)) setProved(true);
  return isProved;
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  top: { ...column, paddingHorizontal: 16 },
  logo: { alignItems: 'center', marginTop: 13, marginBottom: 16 },
});
