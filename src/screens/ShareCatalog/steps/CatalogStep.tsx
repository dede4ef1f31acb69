import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button/Button';
import { Screen } from '@/components/Screen/Screen';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';

export interface StepWays {
  onContinue: () => void;
  onGoBack: () => void;
}

interface CatalogStepProps extends StepWays {
  canContinue?: boolean;
  children: ReactNode;
}

/** A step's content, with the ways on and back always in reach. */
export const CatalogStep = ({
  onContinue,
  onGoBack,
  canContinue = true,
  children,
}: CatalogStepProps) => (
  <Screen
    contentStyle={styles.content}
    footer={
      <View style={styles.buttons}>
        <Button appearance="filled-inv" size="large" style={styles.button} onPress={onGoBack}>
          Volver
        </Button>
        <Button size="large" disabled={!canContinue} style={styles.button} onPress={onContinue}>
          Continuar
        </Button>
      </View>
    }
  >
    {children}
  </Screen>
);

const styles = StyleSheet.create({
  content: { gap: 16, paddingBottom: FLOATING_HEIGHT },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
});
