import { StyleSheet, View } from 'react-native';
import { KnowYourAppModal } from '@/components/KnowYourAppModal/KnowYourAppModal';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { getAppVersion, getBuildNumber } from '@/platform/deviceInfo';
import { openInShop } from '@/routes/places';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { Colors } from '@/theme/colors';

type LoginFooterProps = Pick<FlowScreenProps<AuthRoutes, 'Login'>, 'navigation'>;

/** For those who have no account yet. */
export const LoginFooter = ({ navigation }: LoginFooterProps) => (
  <View>
    <View style={styles.question}>
      <Divider style={styles.line} />
      <Text category="b3">¿Nuevo en Corvessa?</Text>
      <Divider style={styles.line} />
    </View>
    <View style={styles.ways}>
      <Button
        appearance="filled-inv"
        testID="create-account-button-testID"
        onPress={() => navigation.navigate(Routes.RegularUserSignIn)}
      >
        Crea tu cuenta
      </Button>
      <Button
        appearance="filled-inv"
        testID="go-to-affiliate-button-testID"
        onPress={() => openInShop('Home', 'Landing')}
      >
        Afíliate como socia
      </Button>
    </View>
    <View style={styles.guide}>
      <KnowYourAppModal />
    </View>
    <Text category="b12" style={styles.version}>
      Versión: {getAppVersion()} - {getBuildNumber()}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  question: { flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 20 },
  line: { flex: 1, backgroundColor: Colors.GRAY_500 },
  ways: { gap: 12 },
  guide: { alignItems: 'center', marginTop: 20 },
  version: { marginTop: 16, marginBottom: 24, textAlign: 'center', color: Colors.GRAY_700 },
});
