import { Pressable, StyleSheet } from 'react-native';
import { Phone } from '@/assets/icons/Phone';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { callPhoneNumber } from '@/utils/links';

interface CallButtonProps {
  phone: string;
  /** Whom it calls, for screen readers. */
  name: string;
}

export const CallButton = ({ phone, name }: CallButtonProps) => (
  <Pressable
    role="button"
    aria-label={`Llamar a ${name}`}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    onPress={() => void callPhoneNumber(phone)}
  >
    <Phone width={20} height={20} color={Colors.BRAND_PINK_400} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
});
