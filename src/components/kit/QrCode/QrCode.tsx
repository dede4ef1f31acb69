import { create } from 'qrcode';
import { View } from 'react-native';
import { Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

interface QrCodeProps {
  value: string;
  size?: number;
  /** What it is, for screen readers. */
  label?: string;
}

/** Scanners need this much white around a code, in squares. */
const MARGIN = 4;

export const QrCode = ({ value, size = 150, label = 'Código QR' }: QrCodeProps) => {
  const { modules } = create(value, { errorCorrectionLevel: 'M' });
  // Whole points for every square: no seams between them.
  const square = Math.max(1, Math.floor(size / modules.size));
  const start = Math.floor((size - modules.size * square) / 2);
  const squares = [...modules.data]
    .map((isDark, at) => {
      const x = start + (at % modules.size) * square;
      const y = start + Math.floor(at / modules.size) * square;
      return isDark ? `M${x} ${y}h${square}v${square}h-${square}z` : '';
    })
    .join('');
  return (
    <View
      accessible
      role="img"
      aria-label={label}
      style={{ padding: MARGIN * square, backgroundColor: Colors.WHITE }}
    >
      <Svg width={size} height={size} viewBox={`0 0 ${size} ${size}`}>
        <Path d={squares} fill={Colors.BLACK} />
      </Svg>
    </View>
  );
};
