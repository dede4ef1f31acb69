import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { StepsHeader } from '@/components/kit/StepsHeader/StepsHeader';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface FlowHeaderProps {
  title: string;
  /** Counted from 0; after the last one no step is named. */
  current: number;
  stepsTitles: readonly string[];
  onClose: () => void;
}

/** What a flow of several steps is about, where in it she is, and the way out. */
export const FlowHeader = ({ title, current, stepsTitles, onClose }: FlowHeaderProps) => (
  <View style={styles.header}>
    <View style={styles.bar}>
      <CloseButton color={Colors.TEXT_BLACK_500} hitSlop={25} onPress={onClose} />
      <Text category="t2" role="heading" style={styles.title}>
        {title}
      </Text>
    </View>
    {current < stepsTitles.length && <StepsHeader current={current} stepsTitles={stepsTitles} />}
  </View>
);

const styles = StyleSheet.create({
  header: { gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  // In the middle of the screen, whatever stands beside it.
  title: { flex: 1, marginRight: 24, textAlign: 'center' },
});
