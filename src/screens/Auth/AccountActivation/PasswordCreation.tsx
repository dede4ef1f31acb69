import { FormProvider, useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { AccountName } from '@/components/kit/AccountName/AccountName';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { type NewPassword, PasswordForm } from '@/components/PasswordForm/PasswordForm';
import { isIos } from '@/config/constants';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { useNewPassword } from '@/screens/Auth/SignInStep/useNewPassword';
import { selectAccountId } from '@/state/login/loginSelectors';
import { setActivationPassword } from '@/state/session/activateAccount';
import { Colors } from '@/theme/colors';
import { useHeldPage } from '@/utils/useHeldPage';

interface PasswordCreationProps {
  navigation: FlowScreenProps<AuthRoutes, 'AccountActivation'>['navigation'];
  onContinue: (step: number) => void;
}

/** The last step: the password, with which she is signed in at once. */
export const PasswordCreation = ({ navigation, onContinue }: PasswordCreationProps) => {
  const form = useForm<NewPassword>({ defaultValues: { password: '', passwordRepeat: '' } });
  const { isBusy, save } = useNewPassword(navigation, setActivationPassword, () => onContinue(0));
  // Elsewhere she would have to prove anew that the account is hers. An iPhone's swipe is the only way out.
  useHeldPage(!isIos);
  return (
    <Screen>
      <Text category="t1" role="heading">
        Información de tu cuenta
      </Text>
      <Text category="b3" style={styles.text}>
        Crea una contraseña de mínimo 8 caracteres para poder ingresar a la tienda en línea de
        Corvessa
      </Text>
      <AccountName username={useSelector(selectAccountId)} />
      <FormProvider {...form}>
        <PasswordForm
          firstInputLabel="Contraseña *"
          secondInputLabel="Confirmar contraseña *"
          buttonLabel="Activar cuenta"
          loading={isBusy}
          onSubmit={save}
        />
      </FormProvider>
    </Screen>
  );
};

const styles = StyleSheet.create({
  text: { marginTop: 12, marginBottom: 24, color: Colors.GRAY_800 },
});
