import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button/Button';

interface StepButtonsProps {
  onGoBack: () => void;
  onContinue: () => void;
  disabled: boolean;
  isLoading: boolean;
}

export const StepButtons = ({ onGoBack, onContinue, ...next }: StepButtonsProps) => (
  <View style={styles.row}>
    <Button appearance="filled-inv" size="large" style={styles.button} onPress={onGoBack}>
      Volver
    </Button>
    <Button {...next} size="large" style={styles.button} onPress={onContinue}>
      Continuar
    </Button>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
