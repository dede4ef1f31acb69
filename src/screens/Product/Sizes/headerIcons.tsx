import { lineIcon } from '@/assets/icons/drawing';
import { Circle, Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

const blue = { color: Colors.BRAND_BLUE_500 };

export const TapeMeasureIcon = lineIcon(
  'M3 9.5a5.5 3.5 0 1 0 11 0a5.5 3.5 0 1 0-11 0zM3 9.5V15.5c0 1.9 2.5 3.5 5.5 3.5H21v-6h-9M7 9.5a1.5 1 0 1 0 3 0a1.5 1 0 1 0-3 0zM12 16.5V19M15 16v3M18 16.5V19',
  blue,
);

export const HangerIcon = lineIcon(
  'M9.5 6.5a2.5 2.5 0 1 1 3.6 2.2c-.7.4-1.1.9-1.1 1.7v.8l8.6 5.3a1.35 1.35 0 0 1-.7 2.5H4.1a1.35 1.35 0 0 1-.7-2.5L12 11.2',
  blue,
);

export const GreenCheckIcon = () => (
  <Svg width={14} height={14} viewBox="0 0 14 14" fill="none">
    <Circle cx={7} cy={7} r={7} fill={Colors.BRAND_GREEN_700} />
    <Path d="M4 7.2l2.1 2.1L10 5.2" stroke={Colors.WHITE} strokeWidth={1.6} />
  </Svg>
);
