import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { LANDING_IMAGE } from '@/config/links';
import { openFlow } from '@/routes/places';
import {
  convertToSociaOnboardingSteps,
  titlesOf,
} from '@/screens/Affiliation/steps/affiliationSteps';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';

const stepCount = titlesOf(convertToSociaOnboardingSteps).length;

const visitor = {
  title: '¡Afíliate de forma fácil y rápida!',
  subtitle: '¡Afíliate hoy mismo e inicia tu negocio de venta por catálogo como soci@ de Corvessa!',
};
const customer = {
  title: `¡Afíliate en solo ${stepCount} pasos!`,
  subtitle: `¡Afíliate hoy mismo en solo ${stepCount} pasos y comienza a cumplir tus sueños!`,
};

/** The invitation, and the way in: with an account there is less to ask. */
export const AffiliateHero = () => {
  const isLogged = useSelector(selectIsLoggedUser);
  const { title, subtitle } = isLogged ? customer : visitor;
  return (
    <View style={styles.hero}>
      <Picture uri={LANDING_IMAGE} fit="cover" isUrgent />
      <LinearGradient
        colors={[Colors.TRANSPARENT, Colors.BLACK_TRANSPARENT_50, Colors.BLACK]}
        locations={[0, 0.35, 0.9]}
        style={styles.content}
      >
        <Text category="t3" role="heading" style={styles.text}>
          {title}
        </Text>
        <Text category="b4" style={styles.text}>
          {subtitle}
        </Text>
        <Button
          size="large"
          style={styles.button}
          onPress={() =>
            openFlow('Login', { screen: isLogged ? 'ConvertIntoSocia' : 'Onboarding' })
          }
        >
          Afíliate
        </Button>
      </LinearGradient>
    </View>
  );
};

const styles = StyleSheet.create({
  hero: { height: 600, justifyContent: 'flex-end' },
  content: { alignItems: 'center', gap: 12, paddingTop: 120, padding: 24 },
  text: { color: Colors.WHITE, textAlign: 'center' },
  button: { ...column, marginTop: 8 },
});
