import { useEffect, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AccountName } from '@/components/kit/AccountName/AccountName';
import { ErrorMessageBanner } from '@/components/kit/ErrorMessageBanner/ErrorMessageBanner';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { type NewPassword, PasswordForm } from '@/components/PasswordForm/PasswordForm';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { useNewPassword } from '@/screens/Auth/SignInStep/useNewPassword';
import { updateInput } from '@/state/forgotPass/forgotPassSlice';
import { resetPassResetState } from '@/state/resetPass/resetPassSlice';
import { resetPassThunk } from '@/state/session/recoverPassword';
import type { RootState } from '@/state/store';
import { Colors } from '@/theme/colors';

const selectError = ({ resetPass }: RootState) => resetPass.error;

/** Where the link in the instructions leads: the new password. */
export const ResetPassScreen = ({
  navigation,
  route,
}: FlowScreenProps<AuthRoutes, 'ResetPass'>) => {
  const { username, code } = route.params;
  const dispatch = useDispatch();
  const [triedCode, setTriedCode] = useState('');
  const failure = useSelector(selectError);
  // That an earlier link no longer worked says nothing about this one.
  const error = triedCode === code ? failure : null;
  const form = useForm<NewPassword>({ defaultValues: { password: '', passwordRepeat: '' } });
  const { isBusy, save } = useNewPassword(navigation, (password) => {
    setTriedCode(code);
    return resetPassThunk({ username, code, password });
  });

  useEffect(() => () => void dispatch(resetPassResetState()), [dispatch]);

  const askAgain = () => {
    form.reset();
    dispatch(updateInput(username));
    navigation.navigate(Routes.ForgotPass);
  };

  return (
    <Screen>
      {error && <ErrorMessageBanner errorMessage={error} />}
      <Text category="t1" role="heading">
        Crea tu nueva contraseña
      </Text>
      <Text category="b3" style={styles.text}>
        Con ella vas a ingresar a la cuenta {username}
      </Text>
      <AccountName username={username} />
      <FormProvider {...form}>
        <PasswordForm
          firstInputLabel="Contraseña *"
          secondInputLabel="Confirmar contraseña *"
          buttonLabel="Guardar contraseña"
          loading={isBusy}
          onSubmit={save}
        />
      </FormProvider>
      {error && (
        <LinkButton
          label="Solicitar nuevas instrucciones"
          style={styles.again}
          onPress={askAgain}
        />
      )}
    </Screen>
  );
};

const styles = StyleSheet.create({
  text: { marginTop: 12, marginBottom: 24, color: Colors.GRAY_800 },
  again: { alignSelf: 'center', marginTop: 24 },
});
