import { StyleSheet } from 'react-native';
import { BellIconDisabled } from '@/assets/icons/BellIconDisabled';
import { BellIconEnabled } from '@/assets/icons/BellIconEnabled';
import { IconButton } from '@/components/kit/IconButton/IconButton';

interface AlertBellProps {
  /** She is told when the size is back. */
  isOn: boolean;
  sizeLabel: string;
  onPress: () => void;
}

export const AlertBell = ({ isOn, sizeLabel, onPress }: AlertBellProps) => {
  const Bell = isOn ? BellIconEnabled : BellIconDisabled;
  return (
    <IconButton
      label={`${isOn ? 'Desactivar' : 'Activar'} notificación de la talla ${sizeLabel}`}
      style={styles.bell}
      onPress={onPress}
    >
      <Bell width={22} height={22} />
    </IconButton>
  );
};

const styles = StyleSheet.create({
  // The row stays low.
  bell: { marginVertical: -4 },
});
