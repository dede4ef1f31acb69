import { StyleSheet, View } from 'react-native';
import { Choice, type ChoiceProps } from '@/components/kit/Choice/Choice';
import { appTheme } from '@/theme/appTheme';
import { Colors } from '@/theme/colors';

interface CheckboxProps extends Omit<ChoiceProps, 'onPress'> {
  onChange?: (checked: boolean) => void;
}

export const Checkbox = ({ checked, onChange, ...props }: CheckboxProps) => (
  <Choice
    accessibilityHint={`Presiona 2 veces para ${checked ? 'des' : ''}activar`}
    {...props}
    role="checkbox"
    checked={checked}
    onPress={() => onChange?.(!checked)}
    mark={
      <View style={[styles.box, checked && styles.checked]}>
        {checked && <View style={styles.tick} />}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: appTheme.text,
    backgroundColor: Colors.WHITE,
  },
  checked: { borderColor: appTheme.primary.default, backgroundColor: appTheme.primary.default },
  tick: {
    width: 7,
    height: 13,
    marginTop: 2,
    borderColor: Colors.WHITE,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    transform: [{ rotate: '45deg' }],
  },
});
