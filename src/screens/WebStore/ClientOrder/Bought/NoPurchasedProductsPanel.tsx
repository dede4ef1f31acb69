import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

/** Where products will be once they are bought. */
export const NoPurchasedProductsPanel = () => (
  <View style={styles.panel}>
    <Text category="b9" style={styles.text}>
      Aún no has comprado productos de esta orden
    </Text>
    <Text category="b2" style={styles.text}>
      Cuando tengas los productos listos para entregar a tu cliente, márcalos como{' '}
      <Text category="b11" style={styles.text}>
        comprados
      </Text>{' '}
      para verlos aquí
    </Text>
  </View>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 12, paddingVertical: 48, paddingHorizontal: 16 },
  text: { maxWidth: 320, textAlign: 'center', color: Colors.GRAY_800 },
});
