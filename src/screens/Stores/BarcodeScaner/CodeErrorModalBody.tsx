import { StyleSheet, View } from 'react-native';
import { Camera } from '@/assets/icons/Camera';
import type { Icon } from '@/assets/icons/drawing';
import { KeyboardIcon } from '@/assets/icons/KeyboardIcon';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { sheetPadding } from '@/theme/sheetPadding';

interface CodeErrorModalBodyProps {
  /** Why nobody knows whether there is such a product. */
  problem?: string;
  onRetry: () => void;
  onType: () => void;
}

/** No product was found; two ways on. */
export const CodeErrorModalBody = ({ problem, onRetry, onType }: CodeErrorModalBodyProps) => (
  <View style={styles.content}>
    <Text category="t2" role="heading">
      {problem
        ? 'No pudimos buscar el producto'
        : 'No pudimos encontrar ningún producto con ese código'}
    </Text>
    <Text category="b10">
      {problem ?? 'Inténtalo de nuevo con un código de barras que se vea con claridad'}
    </Text>
    <View>
      <Way icon={Camera} label="Inténtalo de nuevo" onPress={onRetry} />
      <Way icon={KeyboardIcon} label="O escribe el código" onPress={onType} />
    </View>
  </View>
);

const Way = ({ icon: Drawing, ...link }: { icon: Icon; label: string; onPress: () => void }) => (
  <View style={styles.way}>
    <Drawing width={24} height={24} color={Colors.BRAND_BLUE_500} />
    <LinkButton {...link} underline hitSlop={{ top: 10, bottom: 10, left: 32, right: 20 }} />
  </View>
);

const styles = StyleSheet.create({
  content: { ...sheetPadding, gap: 16 },
  way: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: TOUCH_TARGET + 8 },
});
