import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { IdentifierInput } from '@/components/kit/IdentifierInput/IdentifierInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { SignInStep } from '@/screens/Auth/SignInStep/SignInStep';
import { ForgotPass } from '@/state/forgotPass/forgotPassInitialState';
import { recoverPassThunk } from '@/state/forgotPass/forgotPassOperations';
import { selectForgotPass } from '@/state/forgotPass/forgotPassSelectors';
import { recoverPassIdle, updateInput } from '@/state/forgotPass/forgotPassSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { textCategories } from '@/theme/textCategories';
import { Status } from '@/utils/status';

const texts = {
  [ForgotPass.TO_FORGOT_PASS]: {
    title: 'Olvidaste tu contraseña',
    text: 'Ingrese su correo electrónico o ID socia para recibir instrucciones y restablecer su contraseña.',
  },
  [ForgotPass.TO_SOCIA_PASS]: {
    title: 'Necesita crear una contraseña para acceder',
    text: 'Inserte su ID socia o correo electrónico para crear su contraseña',
  },
};

/** Finds out where the instructions for a new password can go. */
export const ForgotPassScreen = ({ navigation }: FlowScreenProps<AuthRoutes, 'ForgotPass'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { mode, status, error, emailOrIdInput } = useSelector(selectForgotPass);
  const form = useForm({ defaultValues: { emailOrId: emailOrIdInput ?? '' } });
  const { errors } = useFormState({ control: form.control });
  const hasFailed = status === Status.FAILED;

  const lookUp = async ({ emailOrId }: { emailOrId: string }) => {
    dispatch(updateInput(emailOrId));
    const isFound = await dispatch(recoverPassThunk({ emailOrId }));
    if (!isFound || !navigation.isFocused()) return;
    navigation.navigate(Routes.ConfirmPass);
    dispatch(recoverPassIdle());
  };

  return (
    <SignInStep
      form={form}
      title={texts[mode].title}
      hasLogo={false}
      submitLabel="Continuar"
      submitTestID="submitButton"
      onSubmit={lookUp}
      footer={
        <View style={styles.footer}>
          <Text category="b2">O vuelve para </Text>
          <LinkButton
            label="Iniciar sesión"
            testID="goBackButton"
            underline
            onPress={navigation.goBack}
          />
        </View>
      }
    >
      <Text category="b3" style={styles.text}>
        {texts[mode].text}
      </Text>
      <Text category="b1" style={styles.label}>
        ID Socia o Correo electrónico
      </Text>
      <IdentifierInput
        name="emailOrId"
        testID="emailOrIdInput"
        textInputProps={{ status: errors.emailOrId || hasFailed ? 'danger' : 'primary' }}
      />
      <View style={styles.errors}>
        {errors.emailOrId && (
          <Text category="b2" role="alert" testID="errorEmailOrIdText" style={styles.error}>
            {errors.emailOrId.message}
          </Text>
        )}
        {hasFailed && (
          <Text category="b2" role="alert" testID="errorAPIText" style={styles.error}>
            {error}
          </Text>
        )}
      </View>
    </SignInStep>
  );
};

const styles = StyleSheet.create({
  text: { marginBottom: 24 },
  label: { marginBottom: 8 },
  // Their room is kept free: nothing moves away under a finger.
  errors: { minHeight: textCategories.b2.lineHeight, marginTop: 5 },
  error: { color: Colors.BRAND_RED_700 },
  footer: { flexDirection: 'row', justifyContent: 'center', paddingBottom: 24 },
});
