import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { openAppSettings } from '@/platform/appSettings';
import { Colors } from '@/theme/colors';

interface CameraProblemProps {
  reason: 'refused' | 'missing';
  /** She has been where she can allow it. */
  onRetry: () => void;
}

/** Stands where the camera's picture would be. */
export const CameraProblem = ({ reason, onRetry }: CameraProblemProps) => (
  <View style={styles.problem}>
    <Text category="b10" role="heading" style={styles.text}>
      {reason === 'refused'
        ? 'No tenemos permiso para usar tu cámara'
        : 'No pudimos abrir tu cámara'}
    </Text>
    <Text category="b5" style={styles.text}>
      Escribe el código de barras para buscar el producto.
    </Text>
    {reason === 'refused' && (
      <Button appearance="outline" onPress={() => void openAppSettings('cámara').then(onRetry)}>
        Permitir cámara
      </Button>
    )}
  </View>
);

const styles = StyleSheet.create({
  problem: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 32,
  },
  text: { textAlign: 'center', color: Colors.WHITE },
});
