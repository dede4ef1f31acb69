import { StyleSheet, View } from 'react-native';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { ArrowUp } from '@/assets/icons/ArrowUp';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { appTheme } from '@/theme/appTheme';
import { Colors } from '@/theme/colors';
import { controlSizes } from '@/theme/controlSizes';

interface ScheduleFieldProps {
  label: string;
  value: string;
  isOpen: boolean;
  disabled?: boolean;
  testID?: string;
  onPress: () => void;
}

/** Shows what is chosen. A tap anywhere on it opens the choice. */
export const ScheduleField = ({ label, value, isOpen, ...props }: ScheduleFieldProps) => {
  const Arrow = isOpen ? ArrowUp : ArrowDown;
  return (
    <Touchable role="button" aria-label={`${label}, ${value}`} aria-expanded={isOpen} {...props}>
      <Text category="b12" style={styles.label}>
        {label}
      </Text>
      <View style={styles.box}>
        <Text category="b5">{value}</Text>
        <Arrow width={12} height={12} color={Colors.TEXT_BLACK_500} />
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  label: { marginBottom: 4, color: Colors.GRAY_800 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: controlSizes.large,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: appTheme.border,
  },
});
