import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { CLIENT_SERVICE_URL } from '@/config/links';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { RecoveryContact } from '@/screens/Auth/SignInStep/RecoveryContact';
import { explainFailure } from '@/services/connection';
import { recoverPassEmailThunk } from '@/state/forgotPass/forgotPassOperations';
import { selectForgotPass } from '@/state/forgotPass/forgotPassSelectors';
import type { AppDispatch } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { openLink } from '@/utils/links';
import { showToastError } from '@/utils/toast';

/** Has the instructions for a new password sent, once she knows the contact. */
export const ConfirmPassScreen = ({ navigation }: FlowScreenProps<AuthRoutes, 'ConfirmPass'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const isKnown = Boolean(useSelector(selectForgotPass).emailOrIdInput);
  const [isSending, setSending] = useState(false);

  useEffect(() => {
    // A reloaded page has forgotten whose account it is.
    if (!isKnown) navigation.replace(Routes.ForgotPass);
  }, [isKnown, navigation]);

  const confirm = async () => {
    setSending(true);
    try {
      await dispatch(recoverPassEmailThunk());
      if (navigation.isFocused()) navigation.navigate(Routes.Return);
    } catch (error) {
      const reason = error instanceof Error ? error.message : error;
      CrashReporter.logError(`Pass recovery error: ${reason}`);
      showToastError(explainFailure(error, 'Hubo un problema al recuperar la contraseña'));
    }
    setSending(false);
  };

  return (
    <Screen contentStyle={styles.content}>
      <Text category="t1" role="heading">
        Confirma tu información de contacto
      </Text>
      <Text category="b3">
        Confirme su información de contacto a continuación que recibirá las instrucciones para
        definir su contraseña
      </Text>
      <RecoveryContact email="Correo electrónico:" number="Número de teléfono:" />
      <Button
        size="large"
        testID="confirmPassSubmitButton"
        isLoading={isSending}
        onPress={() => void confirm()}
      >
        Confirmar
      </Button>
      <View style={styles.help}>
        <Text category="b2">Si sus datos no son correctos, </Text>
        <LinkButton
          label="contáctenos."
          underline
          onPress={() => void openLink(CLIENT_SERVICE_URL)}
        />
      </View>
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: 32, gap: 24 },
  help: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
