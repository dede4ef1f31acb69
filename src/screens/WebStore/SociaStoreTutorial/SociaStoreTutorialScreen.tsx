import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { Colors } from '@/theme/colors';
import { SHORT_SCREEN } from '@/theme/controlSizes';
import { column } from '@/theme/surfaces';
import { useDimentions } from '@/utils/useDimentions';
import { HeroPicture } from './tutorialPictures';
import { tutorialSteps } from './tutorialSteps';

const HERO_HEIGHT = 420;
/** By then the button in the hero has left the screen. */
const BUTTON_OFFSET = 400;

/** Explains the web store to a member who has none yet. */
export const SociaStoreTutorialScreen = ({
  navigation,
}: TabScreenProps<SalesRoutes, 'SociaStoreTutorial'>) => {
  const { width, height } = useDimentions();
  // There the tutorials button would lie on the hero's own.
  const isShort = height < SHORT_SCREEN;
  const [isButtonShown, setButtonShown] = useState(false);
  const button = (
    <Button size="large" onPress={() => navigation.navigate(Routes.SociaStoreActivationFlow)}>
      Activar mi tienda personalizada
    </Button>
  );

  return (
    <Screen scrolls={false} footer={(isShort || isButtonShown) && button}>
      <CustomScrollView
        scrollEventThrottle={9}
        contentContainerStyle={styles.content}
        onScroll={({ nativeEvent }) => setButtonShown(nativeEvent.contentOffset.y >= BUTTON_OFFSET)}
      >
        <View style={[styles.hero, isShort && styles.shortHero]}>
          <View style={styles.heroPicture}>
            <HeroPicture width={3 * Math.min(Math.max(width, 390), 480)} />
          </View>
          <LinearGradient
            colors={['transparent', 'rgba(0, 0, 0, 0.83)']}
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.invitation}>
            <Text category="t2" role="heading" style={styles.white}>
              ¡Ahora puedes llegar a más clientes con solo compartir un link!
            </Text>
            <Text category="b2" style={styles.white}>
              Activa tu tienda personalizada para obtener tu link y expandir tu red de clientes
              desde la comodidad de tu casa.
            </Text>
            {!isShort && button}
          </View>
        </View>
        <Text category="t0" role="heading" style={styles.heading}>
          ¿Cómo<Text category="t1"> funciona?</Text>
        </Text>
        {tutorialSteps.map(({ title, subtitle, section, rest, picture: StepPicture }, at) => (
          <View key={title} style={styles.step}>
            <View style={styles.number}>
              <Text category="b4" style={styles.white}>
                {at + 1}
              </Text>
            </View>
            <Text category="b4" role="heading" style={styles.centred}>
              {title}
            </Text>
            <Text category="b2" style={[styles.centred, styles.subtitle]}>
              {subtitle}
              {section && (
                <Text category="b1" style={styles.section}>
                  {section}
                </Text>
              )}
              {rest}
            </Text>
            {StepPicture && <StepPicture width={Math.min(width - 40, 560)} />}
          </View>
        ))}
      </CustomScrollView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 80 },
  hero: {
    height: HERO_HEIGHT,
    justifyContent: 'flex-end',
    padding: 20,
    overflow: 'hidden',
  },
  invitation: { ...column, gap: 12 },
  shortHero: { height: 350 },
  heroPicture: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center' },
  white: { color: Colors.WHITE, textAlign: 'center' },
  heading: { marginTop: 32, textAlign: 'center' },
  step: { alignItems: 'center', gap: 12, marginTop: 32, paddingHorizontal: 20 },
  number: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  centred: { maxWidth: 560, textAlign: 'center' },
  section: { fontStyle: 'italic' },
  subtitle: { color: Colors.GRAY_800 },
});
