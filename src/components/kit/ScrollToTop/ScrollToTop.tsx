import { StyleSheet } from 'react-native';
import { ChevronUp } from '@/assets/icons/ChevronUp';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { Colors } from '@/theme/colors';

export const ScrollToTop = ({ onPress }: { onPress: () => void }) => (
  <Touchable
    role="button"
    aria-label="Volver arriba"
    hitSlop={10}
    style={styles.button}
    onPress={onPress}
  >
    <TouchMargin size={4} />
    <ChevronUp width={26} height={26} color={Colors.WHITE} />
  </Touchable>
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
});
