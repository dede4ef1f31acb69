import { Pressable, StyleSheet } from 'react-native';
import type { Icon } from '@/assets/icons/drawing';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface HeaderButtonProps {
  label: string;
  icon: Icon;
  onPress: () => void;
}

export const HeaderButton = ({ label, icon: Icon, onPress }: HeaderButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    onPress={onPress}
  >
    <Icon width={15} height={15} color={Colors.BRAND_BLUE_500} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 8,
  },
  pressed: { opacity: 0.6 },
});
