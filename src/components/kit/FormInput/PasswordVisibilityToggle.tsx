import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { EyeClosed, EyeOpen } from './eyes';

interface PasswordVisibilityToggleProps {
  showPassword: boolean;
  onPress: () => void;
}

export const PasswordVisibilityToggle = ({
  showPassword,
  onPress,
}: PasswordVisibilityToggleProps) => (
  <Touchable
    role="button"
    aria-label={showPassword ? 'Ocultar contraseña' : 'Mostrar contraseña'}
    style={styles.eye}
    onPress={onPress}
  >
    {showPassword ? <EyeClosed width={25} height={25} /> : <EyeOpen width={25} height={25} />}
  </Touchable>
);

const styles = StyleSheet.create({
  // As high as the field, so that no finger misses it.
  eye: { height: 54, justifyContent: 'center', paddingHorizontal: 10, marginHorizontal: -10 },
});
