import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { LANDING_STEPS_IMAGE } from '@/config/links';
import { pressedState } from '@/platform/pressedState';
import { Colors } from '@/theme/colors';
import { SURFACE_RADIUS } from '@/theme/surfaces';

const steps = [
  {
    title: 'Regístrate',
    subtitle: 'En solo 3 minutos completa tu información personal y dirección',
  },
  {
    title: 'Elige tus catálogos de productos',
    subtitle: 'Selecciona uno de nuestros paquetes de catálogos sugeridos',
  },
  {
    title: 'Empieza a ganar dinero y a vender',
    subtitle: 'Gana dinero vendiendo los mejores productos a tus clientes',
  },
];

/** What stands between her and her first sale. */
export const BecomeSociaSteps = () => {
  const [chosen, setChosen] = useState(0);
  return (
    <View style={styles.section}>
      <View style={styles.picture}>
        <Picture uri={LANDING_STEPS_IMAGE} fit="cover" />
      </View>
      <View style={styles.card}>
        <Text category="t1" role="heading" style={styles.text}>
          Conviértete en una socia rápidamente en 3 pasos
        </Text>
        <View style={styles.numbers}>
          {steps.map(({ title }, index) => {
            const isChosen = index === chosen;
            return (
              <Pressable
                key={title}
                role="button"
                aria-label={`Paso ${index + 1}`}
                {...pressedState(isChosen)}
                style={[styles.number, isChosen && styles.chosen]}
                onPress={() => setChosen(index)}
              >
                <Text category="t2" style={isChosen ? styles.chosenDigit : styles.text}>
                  {index + 1}
                </Text>
              </Pressable>
            );
          })}
        </View>
        <Text category="t2" style={styles.text}>
          {steps[chosen]?.title}
        </Text>
        <Text category="b3" style={styles.text}>
          {steps[chosen]?.subtitle}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { height: 760 },
  picture: { height: 500 },
  card: {
    position: 'absolute',
    top: 400,
    left: 16,
    right: 16,
    minHeight: 350,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    borderRadius: SURFACE_RADIUS,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  text: { color: Colors.WHITE, textAlign: 'center' },
  numbers: { flexDirection: 'row', gap: 24 },
  number: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: Colors.BRAND_PINK_700,
  },
  chosen: { backgroundColor: Colors.WHITE },
  chosenDigit: { color: Colors.BRAND_PINK_500 },
});
