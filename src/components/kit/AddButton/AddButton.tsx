import { StyleSheet } from 'react-native';
import { PlusCircleIcon } from '@/assets/icons/PlusCircleIcon';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface AddButtonProps {
  label: string;
  disabled?: boolean;
  testID?: string;
  onPress: () => void;
}

/** Below a list: one more of its kind. */
export const AddButton = ({ label, disabled = false, testID, onPress }: AddButtonProps) => (
  <Touchable
    role="button"
    testID={testID}
    disabled={disabled}
    style={[styles.button, disabled && styles.faded]}
    onPress={onPress}
  >
    <PlusCircleIcon />
    <Text category="b9" style={styles.label}>
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    minHeight: TOUCH_TARGET,
  },
  faded: { opacity: 0.5 },
  label: { color: Colors.BRAND_BLUE_500 },
});
