import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { IdentifierInput } from '@/components/kit/IdentifierInput/IdentifierInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { SignInStep } from '@/screens/Auth/SignInStep/SignInStep';
import { explainUnknown } from '@/services/request';
import { getVerificationQuestions } from '@/services/verificationService';
import { setChoosenValidation } from '@/state/login/loginSlice';
import { getUserStatus } from '@/state/session/signIn';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { showToastError } from '@/utils/toast';

/** Helps a member who signs in with her e-mail address and doesn't remember the password. */
export const RecoverPassStepScreen = ({
  navigation,
}: FlowScreenProps<AuthRoutes, 'RecoverPassStep'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const form = useForm({ defaultValues: { emailOrId: '' } });

  const findQuestions = async ({ emailOrId }: { emailOrId: string }) => {
    // The questions are about the account that was looked up last, so that comes first.
    const account = await dispatch(getUserStatus(emailOrId));
    if (!account || !navigation.isFocused()) return;
    if (account.status === 'PENDING') return navigation.navigate(Routes.AccountActivation);
    if (account.status === 'BLOCKED') return navigation.navigate(Routes.BlockedAccount);
    try {
      await getVerificationQuestions(account.customer_id);
      if (!navigation.isFocused()) return;
      dispatch(setChoosenValidation({ type: 'questions' }));
      navigation.navigate(Routes.AccountActivation, { step: 1 });
    } catch (error) {
      showToastError(explainUnknown(error) ?? 'No se ha podido encontrar el ID ingresado');
    }
  };

  return (
    <SignInStep
      form={form}
      title="Recuperar Contraseña"
      submitLabel="Ingresar"
      submitTestID="login-button-testID"
      onSubmit={findQuestions}
      footer={
        <View style={styles.footer}>
          <Divider style={styles.line} />
          <Button
            appearance="filled-inv"
            size="large"
            testID="other-acount-button-testID"
            onPress={navigation.goBack}
          >
            Ir a la página de inicio
          </Button>
        </View>
      }
    >
      <Text category="b3" style={styles.text}>
        Ingrese su socia ID y lo ayudaremos a recuperar su contraseña respondiendo 2 preguntas de
        seguridad
      </Text>
      <Text category="b1" style={styles.label}>
        ID socia
      </Text>
      <IdentifierInput name="emailOrId" testID="email-id-input-testID" />
      <LinkButton
        label="No tengo ID de socia"
        style={styles.other}
        onPress={() => navigation.replace(Routes.ForgotPass)}
      />
    </SignInStep>
  );
};

const styles = StyleSheet.create({
  text: { marginBottom: 24, color: Colors.GRAY_800 },
  label: { marginBottom: 8 },
  other: { alignSelf: 'flex-end', marginTop: 12, marginBottom: 12 },
  footer: { paddingBottom: 24, gap: 24 },
  line: { backgroundColor: Colors.GRAY_500 },
});
