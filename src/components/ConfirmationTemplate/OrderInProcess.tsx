import { StyleSheet } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Button } from '@/components/kit/Button/Button';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface OrderInProcessProps {
  /** Nobody has to wait for the answer. */
  action: string;
  onPress: () => void;
}

/** The order was sent, and the shop hasn't said yet what becomes of it. */
export const OrderInProcess = ({ action, onPress }: OrderInProcessProps) => (
  <Screen
    contentStyle={styles.content}
    footer={
      <Button appearance="filled-inv" size="large" onPress={onPress}>
        {action}
      </Button>
    }
  >
    <Text category="t1" role="heading" style={styles.text}>
      Su pedido está siendo procesado
    </Text>
    <Text category="b5" style={styles.text}>
      Puede demorar unos segundos
    </Text>
    <ActivityIndicator />
  </Screen>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { textAlign: 'center', color: Colors.GRAY_800 },
});
