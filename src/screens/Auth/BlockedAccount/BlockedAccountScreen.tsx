import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CorvessaLogo } from '@/assets/icons/CorvessaLogo';
import { Spotlight } from '@/assets/icons/Spotlight';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { CUSTOMER_SERVICE_PHONE } from '@/config/buildSettings';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { useKnownAccount } from '@/screens/Auth/SignInStep/useKnownAccount';
import { selectAccountId } from '@/state/login/loginSelectors';
import { Colors } from '@/theme/colors';
import { callPhoneNumber } from '@/utils/links';
import { HelpPhoneInput } from './HelpPhoneInput';
import { NextMethodsSection } from './NextMethodsSection';

/** The ways that are left when the security questions can't help any more. */
export const BlockedAccountScreen = ({
  navigation,
}: FlowScreenProps<AuthRoutes, 'BlockedAccount'>) => {
  const customerId = useSelector(selectAccountId);
  useKnownAccount(navigation);
  const phone = (
    <LinkButton
      label={CUSTOMER_SERVICE_PHONE}
      category="b4"
      onPress={() => void callPhoneNumber(CUSTOMER_SERVICE_PHONE)}
    />
  );
  return (
    <Screen contentStyle={styles.content}>
      <CorvessaLogo width={104} height={64} />
      <Divider style={styles.line} />
      <View style={styles.badge}>
        <Spotlight width={56} height={56} color={Colors.WHITE} />
      </View>
      <Text category="t2" role="heading" testID="blocked-account-label-ID" style={styles.centred}>
        Actualiza tus datos de contacto
      </Text>
      <View style={styles.service}>
        <Text category="b4" style={styles.centred}>
          Tu cuenta está bloqueada. Si necesitas ayuda, llámanos al
        </Text>
        {phone}
      </View>
      <Text category="b3" style={styles.centred}>
        Por tu seguridad, por el momento no te podemos ayudar a recuperar tu contraseña con el
        cuestionario de soci@
      </Text>
      <Text category="b4" testID="customer-text-test-ID" style={styles.account}>
        Socia ID: {customerId}
      </Text>
      <HelpPhoneInput customerId={customerId} />
      <View style={styles.service}>
        <Text category="b3" style={styles.centred}>
          Tambien puedes acudir a tienda al módulo atención a soci@s o llamando al
        </Text>
        {phone}
      </View>
      <NextMethodsSection navigation={navigation} showAlert={false} />
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16 },
  line: { alignSelf: 'stretch' },
  badge: {
    padding: 16,
    borderRadius: 44,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  centred: { textAlign: 'center' },
  account: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Colors.GRAY_200,
  },
  service: { alignItems: 'center', gap: 8 },
});
