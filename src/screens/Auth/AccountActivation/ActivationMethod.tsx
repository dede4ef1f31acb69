import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { type RouteName, Routes } from '@/routes/routes';
import { MethodBox } from '@/screens/Auth/MethodBox/MethodBox';
import {
  describeMethod,
  sendsCode,
  type VerificationMethod,
} from '@/screens/Auth/MethodBox/verificationMethods';
import { userAuthStatusSelector } from '@/state/login/loginSelectors';
import { setChoosenValidation } from '@/state/login/loginSlice';
import { createOTPThunk } from '@/state/otp/otpOperations';
import { selectOTPCreationStatus } from '@/state/otp/otpSelectors';
import { leaveAccount } from '@/state/session/signIn';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { useLatest } from '@/utils/useLatest';

interface ActivationMethodProps {
  navigation: FlowScreenProps<AuthRoutes, 'AccountActivation'>['navigation'];
  previousRoute?: RouteName;
  onContinue: (step: number) => void;
}

/** The first step: how she wants to prove who she is. */
export const ActivationMethod = ({
  navigation,
  previousRoute,
  onContinue,
}: ActivationMethodProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { customer_id, customer_name, validations } =
    useSelector(userAuthStatusSelector).userStatus;
  const isSending = useSelector(selectOTPCreationStatus) === Status.LOADING;
  const choices = useLatest();

  const choose = async (method: VerificationMethod) => {
    dispatch(setChoosenValidation(method));
    if (!sendsCode(method)) return onContinue(1);
    const isAwaited = choices.begin();
    const isSent = await dispatch(createOTPThunk(method.type));
    if (isSent && isAwaited()) onContinue(1);
  };

  const changeAccount = () => {
    dispatch(leaveAccount());
    navigation.popToTop();
  };

  return (
    <Screen contentStyle={styles.content}>
      <Text category="t1" role="heading">
        {previousRoute === Routes.LoginPassStep
          ? 'Recuperar contraseña'
          : 'Activar cuenta en línea'}
      </Text>
      <Text category="b3">Socia ID: {customer_id}</Text>
      {customer_name && (
        <Text category="b3" style={styles.quiet}>
          Si tu nombre es{' '}
          <Text category="b3" style={styles.name}>
            {customer_name}
          </Text>
          , selecciona un método para verificar tu identidad
        </Text>
      )}
      <Text category="b4">Selecciona un método para verificar tu identidad</Text>
      {validations?.map((method) => (
        <MethodBox
          key={method.type}
          {...describeMethod(method)}
          disabled={isSending}
          onSelect={() => void choose(method)}
        />
      ))}
      <View style={styles.footer}>
        <Divider style={styles.line} />
        <Button
          appearance="filled-inv"
          size="large"
          testID="change-account-button-test-ID"
          onPress={changeAccount}
        >
          Ingresar con otra cuenta
        </Button>
      </View>
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16 },
  quiet: { color: Colors.GRAY_800 },
  name: { color: Colors.BRAND_PINK_500 },
  footer: { marginTop: 'auto', paddingTop: 8, gap: 24 },
  line: { backgroundColor: Colors.GRAY_500 },
});
