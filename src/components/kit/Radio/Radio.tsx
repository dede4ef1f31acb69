import { StyleSheet, View } from 'react-native';
import { Choice, type ChoiceProps } from '@/components/kit/Choice/Choice';
import { appTheme } from '@/theme/appTheme';
import { Colors } from '@/theme/colors';

/** One of several; put those that belong together into a `<View role="radiogroup">`. */
export const Radio = ({ checked, ...props }: ChoiceProps) => (
  <Choice
    accessibilityHint="Presiona 2 veces para seleccionar"
    {...props}
    role="radio"
    checked={checked}
    mark={
      <View style={[styles.ring, checked && styles.checked]}>
        {checked && <View style={styles.dot} />}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  ring: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 12,
    borderColor: Colors.GRAY_600,
    backgroundColor: Colors.WHITE,
  },
  checked: { borderColor: appTheme.primary.default },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: appTheme.primary.default },
});
