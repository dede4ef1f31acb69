import { Pressable, StyleSheet } from 'react-native';
import { ChevronUp } from '@/assets/icons/ChevronUp';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { Colors } from '@/theme/colors';

export const ScrollToTop = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label="Volver arriba"
    hitSlop={10}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    onPress={onPress}
  >
    <TouchMargin size={4} />
    <ChevronUp width={26} height={26} color={Colors.WHITE} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 16,
    // Above the tutorials' button.
    bottom: 88,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Colors.BRAND_BLUE_700,
  },
  pressed: { opacity: 0.7 },
});
