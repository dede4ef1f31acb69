import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Check } from '@/assets/icons/Check';
import { ClosedPlace } from '@/components/kit/BottomSheetModal/closedPlace';
import { Button } from '@/components/kit/Button/Button';
import { Lock } from '@/components/kit/Lock/Lock';
import { Text } from '@/components/kit/Text/Text';
import { useSpoken } from '@/components/kit/Text/useSpoken';
import { Colors } from '@/theme/colors';

export type StepState = 'active' | 'pending' | 'finished';

interface StepContainerProps {
  state: StepState;
  stepNumber: number;
  title: string;
  /** What was chosen in it. */
  subtitle?: string;
  /** False while what was chosen is submitted, checked, ordered or paid. */
  canEdit: boolean;
  onEditPress: (stepNumber: number) => void;
  children: ReactNode;
}

/** A step of the checkout. A closed one keeps what was chosen in it, and no sheet of its own. */
export const StepContainer = ({
  state,
  stepNumber,
  title,
  subtitle = '',
  canEdit,
  onEditPress,
  children,
}: StepContainerProps) => {
  const isFinished = state === 'finished';
  const heading = isFinished ? title : `${stepNumber}. ${title}`;
  // The button that has led here is gone.
  useSpoken(state === 'active' ? heading : '');
  return (
    <View style={styles.frame}>
      <View style={styles.header}>
        {isFinished && <Check width={30} height={30} color={Colors.GRAY_700} />}
        <View style={styles.texts}>
          <Text category="t2" role="heading" style={{ color: colors[state] }}>
            {heading}
          </Text>
          {isFinished && subtitle && (
            <Text category="b5" style={styles.subtitle}>
              {subtitle}
            </Text>
          )}
        </View>
        {isFinished && (
          <Button
            appearance="filled-inv"
            aria-label={`Editar ${title}`}
            disabled={!canEdit}
            onPress={() => onEditPress(stepNumber)}
          >
            Editar
          </Button>
        )}
      </View>
      <ClosedPlace value={state !== 'active'}>
        <Lock isLocked={!canEdit} style={state !== 'active' && styles.closed}>
          {children}
        </Lock>
      </ClosedPlace>
    </View>
  );
};

const colors = {
  active: Colors.TEXT_BLACK_500,
  pending: Colors.GRAY_500,
  finished: Colors.GRAY_700,
};

const styles = StyleSheet.create({
  frame: { borderBottomWidth: 1, borderBottomColor: Colors.GRAY_400 },
  header: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  texts: { flex: 1, gap: 4 },
  subtitle: { color: Colors.GRAY_800 },
  closed: { display: 'none' },
});
