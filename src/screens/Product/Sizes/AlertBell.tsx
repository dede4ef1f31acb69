import { Pressable, StyleSheet } from 'react-native';
import { BellIconDisabled } from '@/assets/icons/BellIconDisabled';
import { BellIconEnabled } from '@/assets/icons/BellIconEnabled';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface AlertBellProps {
  /** She is told when the size is back. */
  isOn: boolean;
  sizeLabel: string;
  onPress: () => void;
}

export const AlertBell = ({ isOn, sizeLabel, onPress }: AlertBellProps) => {
  const Bell = isOn ? BellIconEnabled : BellIconDisabled;
  return (
    <Pressable
      role="button"
      aria-label={`${isOn ? 'Desactivar' : 'Activar'} notificación de la talla ${sizeLabel}`}
      style={({ pressed }) => [styles.bell, pressed && styles.pressed]}
      onPress={onPress}
    >
      <Bell width={22} height={22} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  bell: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    // The row stays low.
    marginVertical: -4,
  },
  pressed: { opacity: 0.5 },
});
