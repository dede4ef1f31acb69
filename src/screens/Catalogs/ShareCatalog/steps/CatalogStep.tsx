import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Screen } from '@/components/kit/Screen/Screen';
import { StepButtons } from '@/components/kit/StepButtons/StepButtons';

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
    footer={<StepButtons onGoBack={onGoBack} onContinue={onContinue} disabled={!canContinue} />}
  >
    {children}
  </Screen>
);

const styles = StyleSheet.create({
  content: { gap: 16 },
});
