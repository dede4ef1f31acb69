import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { RecoveryContact } from '@/screens/Auth/SignInStep/RecoveryContact';
import { startOver } from '@/screens/Auth/SignInStep/useReturn';
import { forgotPassResetState } from '@/state/forgotPass/forgotPassSlice';

/** The instructions for a new password are on their way. */
export const ReturnScreen = ({ navigation }: FlowScreenProps<AuthRoutes, 'Return'>) => {
  const dispatch = useDispatch();
  return (
    <Screen contentStyle={styles.content}>
      <Text category="t1" role="heading">
        Le enviamos instrucciones para definir su contraseña
      </Text>
      <RecoveryContact
        email="Recibirá las instrucciones para definir su contraseña en su correo electrónico"
        number="Recibirá las instrucciones para definir su número de teléfono"
      />
      <Button
        size="large"
        testID="returnLoginButton"
        onPress={() => {
          dispatch(forgotPassResetState());
          startOver(navigation);
        }}
      >
        Volver al inicio de sesión
      </Button>
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { paddingTop: 32, gap: 24 } });
