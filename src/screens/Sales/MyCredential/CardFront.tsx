import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { CorvessaTextLogo } from '@/assets/icons/CorvessaTextLogo';
import { Circle, Svg } from '@/assets/icons/svg';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { card } from './card';

/** The picture on the member's card. */
export const CardFront = () => (
  <LinearGradient
    role="img"
    aria-label="Tarjeta Corvessa"
    colors={[Colors.BRAND_PINK_500, Colors.BRAND_PINK_700]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    style={[card, styles.front]}
  >
    <Svg width={328} height={200} style={StyleSheet.absoluteFill}>
      <Circle cx={286} cy={24} r={110} fill={Colors.WHITE} opacity={0.08} />
      <Circle cx={326} cy={150} r={90} fill={Colors.WHITE} opacity={0.08} />
      <Circle cx={20} cy={206} r={60} fill={Colors.BRAND_BLUE_500} opacity={0.35} />
    </Svg>
    <CorvessaTextLogo width={180} color={Colors.WHITE} />
    <View>
      <Text category="t2" style={styles.white}>
        Socia
      </Text>
      <Text category="b5" style={styles.white}>
        Moda para ti, negocio para ti
      </Text>
    </View>
  </LinearGradient>
);

const styles = StyleSheet.create({
  front: { height: 200, justifyContent: 'space-between', padding: 24, overflow: 'hidden' },
  white: { color: Colors.WHITE },
});
