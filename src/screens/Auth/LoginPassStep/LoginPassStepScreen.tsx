import { useForm, useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { AccountName } from '@/components/kit/AccountName/AccountName';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { getUserTypeByIdentifier } from '@/domain/users';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { SignInStep } from '@/screens/Auth/SignInStep/SignInStep';
import { explainedByError, StepError } from '@/screens/Auth/SignInStep/StepError';
import { Colors } from '@/theme/colors';
import { passwordVal } from '@/utils/validationRules';
import { usePasswordSignIn } from './usePasswordSignIn';

const identifierLabels = { email: 'Correo', name: 'Nombre', sociaId: 'Socia ID' };

/** The second step into an account: the proof that it is hers. */
export const LoginPassStepScreen = ({
  navigation,
  route,
}: FlowScreenProps<AuthRoutes, 'LoginPassStep'>) => {
  const username = route.params?.username ?? '';
  const form = useForm({ defaultValues: { password: '' } });
  const { isSubmitting } = useFormState({ control: form.control });
  const { isSignedIn, signIn, recoverPassword } = usePasswordSignIn({ navigation, route });

  return (
    <SignInStep
      form={form}
      submitTestID="submit-button-testID"
      isBusy={isSignedIn}
      onSubmit={async ({ password }) => {
        const isWrong = await signIn(password);
        if (isWrong && navigation.isFocused()) form.setFocus('password');
      }}
      footer={
        <View style={styles.footer}>
          <Divider style={styles.line} />
          <Button
            appearance="filled-inv"
            testID="other-acount-button-testID"
            onPress={navigation.goBack}
          >
            Ingresar con otra cuenta
          </Button>
        </View>
      }
    >
      <Text category="b3" style={styles.account}>
        {identifierLabels[getUserTypeByIdentifier(username)]}: {username}
      </Text>
      <AccountName username={username} />
      <FormInput
        name="password"
        testID="pass-input-testID"
        label="Contraseña"
        validationRules={passwordVal}
        validateOnBlur
        showError={false}
        secureTextEntry
        secureInput
        autoCapitalize={false}
        customContainerStyle={styles.field}
        textInputProps={{
          autoComplete: 'current-password',
          textContentType: 'password',
          autoFocus: true,
          returnKeyType: 'go',
          ...explainedByError('password'),
        }}
      />
      <StepError name="password" />
      <LinkButton
        label="¿Olvidaste tu contraseña?"
        testID="forgot-pass-button"
        style={styles.forgotten}
        disabled={isSubmitting || isSignedIn}
        onPress={() => void recoverPassword()}
      />
    </SignInStep>
  );
};

const styles = StyleSheet.create({
  account: { marginBottom: 24 },
  field: { marginBottom: 0 },
  forgotten: { alignSelf: 'flex-end', marginTop: 4, marginBottom: 12 },
  footer: { paddingBottom: 24, gap: 24 },
  line: { backgroundColor: Colors.GRAY_500 },
});
