import { StyleSheet } from 'react-native';
import { UserProfileIcon } from '@/assets/icons/UserProfileIcon';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { openFlow } from '@/routes/places';
import { Colors } from '@/theme/colors';

/** Somebody with her data is a member already: most likely herself. */
export const ExistingAccountView = () => (
  <Screen contentStyle={styles.content}>
    <UserProfileIcon width={56} height={56} color={Colors.BRAND_PINK_500} />
    <Text category="t2" role="heading" style={styles.text}>
      ¡Parece que ya tienes una cuenta en Corvessa!
    </Text>
    <Text category="b3" style={styles.text}>
      Verificamos que ya habías creado una cuenta con nosotros anteriormente
    </Text>
    <Text category="b3" style={styles.text}>
      Si recuedas tu ID de soci@ puedes iniciar sesión para continuar
    </Text>
    <Text category="b3" style={styles.text}>
      También puedes entrar con tu correo electrónico.
    </Text>
    <Button
      size="large"
      style={styles.button}
      onPress={() => openFlow('Login', { screen: 'Login' })}
    >
      Iniciar sesión
    </Button>
    <AlertContainer
      type="info"
      message="Si no recuérdas tu ID de soci@ acércate a una tienda Corvessa y te ayudaremos a reactivar tu cuenta."
    />
  </Screen>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, paddingTop: 32 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginVertical: 8 },
});
