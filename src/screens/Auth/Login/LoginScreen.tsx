import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { BackComponent } from '@/components/kit/BackComponent/BackComponent';
import { IdentifierInput } from '@/components/kit/IdentifierInput/IdentifierInput';
import { Text } from '@/components/kit/Text/Text';
import type { UserAuthStatusResult } from '@/domain/authentication';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { SignInStep } from '@/screens/Auth/SignInStep/SignInStep';
import { explainedByError, StepError } from '@/screens/Auth/SignInStep/StepError';
import { findAsker } from '@/screens/Auth/SignInStep/useReturn';
import { getUserStatus } from '@/state/session/signIn';
import type { AppDispatch } from '@/state/store';
import { LoginFooter } from './LoginFooter';

/** The first step into an account: whose it is. */
export const LoginScreen = ({ navigation, route }: FlowScreenProps<AuthRoutes, 'Login'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const username = route.params?.username;
  const form = useForm({
    defaultValues: { emailOrId: '' },
    values: username ? { emailOrId: username } : undefined,
  });

  const lookUp = async ({ emailOrId }: { emailOrId: string }) => {
    const account = await dispatch(getUserStatus(emailOrId));
    // She may have gone elsewhere meanwhile.
    if (account && navigation.isFocused()) goOn(account, emailOrId);
  };

  const goOn = ({ status }: UserAuthStatusResult, username: string) => {
    if (status === 'VALID') {
      // Another page of the sign-in may have led back here, and knows nothing of her bag.
      const previousRoute = route.params?.previousScreen ?? findAsker(navigation);
      navigation.navigate(Routes.LoginPassStep, { username, previousRoute });
    }
    if (status === 'PENDING') navigation.navigate(Routes.AccountActivation);
    if (status === 'BLOCKED') navigation.navigate(Routes.BlockedAccount);
  };

  return (
    <>
      <View style={styles.back}>
        <BackComponent navigation={navigation} />
      </View>
      <SignInStep
        form={form}
        submitTestID="login-button-testID"
        onSubmit={lookUp}
        footer={<LoginFooter navigation={navigation} />}
      >
        <Text category="b4" style={styles.label}>
          ID SOCIA <Text category="b5">o Correo electrónico</Text>
        </Text>
        <IdentifierInput
          name="emailOrId"
          testID="email-id-input-testID"
          textInputProps={explainedByError('emailOrId')}
        />
        <StepError name="emailOrId" />
      </SignInStep>
    </>
  );
};

const styles = StyleSheet.create({
  label: { marginBottom: 8 },
  back: { position: 'absolute', top: 10, left: 0, zIndex: 1 },
});
