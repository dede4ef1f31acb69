import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface OrderInProcessProps {
  /** Nobody has to wait for the answer. */
  action: string;
  onPress: () => void;
}

/** The order was sent, and the shop hasn't said yet what becomes of it. */
export const OrderInProcess = ({ action, onPress }: OrderInProcessProps) => (
  <View style={styles.page}>
    <View style={styles.centre}>
      <Text category="t1" role="heading" style={styles.text}>
        Su pedido está siendo procesado
      </Text>
      <Text category="b5" style={styles.text}>
        Puede demorar unos segundos
      </Text>
      <ActivityIndicator />
    </View>
    <Button appearance="filled-inv" size="large" onPress={onPress}>
      {action}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, padding: 16, backgroundColor: Colors.WHITE },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { textAlign: 'center', color: Colors.GRAY_800 },
});
