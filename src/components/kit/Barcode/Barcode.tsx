import JsBarcode from 'jsbarcode';
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

interface BarcodeProps {
  value: string;
  height?: number;
}

const BAR_WIDTH = 2;
/** Of all bars; a long value has narrower ones. */
const MAX_WIDTH = 200;

/** A CODE128 barcode that scanners read from the screen. */
export const Barcode = ({ value, height = 40 }: BarcodeProps) => {
  const modules = toModules(value);
  const barWidth = Math.min(BAR_WIDTH, MAX_WIDTH / modules.length);
  return (
    <View
      accessible
      role="img"
      aria-label={`Código de barras ${value}`}
      // Scanners look for ten empty bars at both ends.
      style={[styles.ground, { paddingHorizontal: 10 * barWidth }]}
    >
      <Svg
        width={modules.length * barWidth}
        height={height}
        viewBox={`0 0 ${modules.length} 1`}
        preserveAspectRatio="none"
      >
        <Path d={toPath(modules)} fill={Colors.BLACK} />
      </Svg>
    </View>
  );
};

/** "1" where a bar is, "0" between two. */
const toModules = (value: string): string => {
  const drawn: { encodings?: { data: string }[] } = {};
  JsBarcode(drawn, value, { format: 'CODE128' });
  return drawn.encodings?.map(({ data }) => data).join('') ?? '';
};

const toPath = (modules: string) =>
  [...modules.matchAll(/1+/g)]
    .map(({ 0: bar, index }) => `M${index} 0h${bar.length}v1h-${bar.length}z`)
    .join('');

const styles = StyleSheet.create({
  ground: { alignSelf: 'center', paddingVertical: 4, backgroundColor: Colors.WHITE },
});
