import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';

interface StepButtonsProps {
  onGoBack: () => void;
  onContinue: () => void;
  /** What leads on. */
  label?: string;
  /** Of the button that leads on. */
  testID?: string;
  disabled?: boolean;
  isLoading?: boolean;
  /** While something must not be left. */
  isBackDisabled?: boolean;
}

/** The ways back and on, below a step. */
export const StepButtons = ({
  onGoBack,
  onContinue,
  label = 'Continuar',
  isBackDisabled = false,
  ...next
}: StepButtonsProps) => (
  <View style={styles.row}>
    <Button
      appearance="filled-inv"
      size="large"
      style={styles.button}
      disabled={isBackDisabled}
      onPress={onGoBack}
    >
      Volver
    </Button>
    <Button {...next} size="large" style={styles.button} onPress={onContinue}>
      {label}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
});
