import Svg, { Circle, G, Path } from 'react-native-svg';
import { Colors } from '@/theme/colors';

const STACKS = [
  { x: 16, bars: 2, color: Colors.BRAND_PINK_400 },
  { x: 41, bars: 4, color: Colors.BRAND_PINK_300 },
  { x: 66, bars: 6, color: Colors.BRAND_PINK_600 },
  { x: 91, bars: 8, color: Colors.BRAND_PINK_400 },
];

const COINS = [
  { x: 26, y: 57 },
  { x: 51, y: 41 },
  { x: 76, y: 25 },
];

/** Sales that grow; the picture above the sales hub. */
export const HeaderSale = () => (
  <Svg width={128} height={100} fill="none">
    <Path
      d="M14 30C26 8 54 14 76 6c22-7 44 4 48 28 4 22 0 48-22 58-24 9-58 8-80 2C2 88 0 54 14 30z"
      fill={Colors.BRAND_BLUE_700}
      opacity={0.5}
    />
    {STACKS.map(({ x, bars, color }) => (
      <Path key={x} d={stack(x, bars)} fill={color} />
    ))}
    <Path
      d="M8 44 62 8.5l-6.5-.8.5-4L71 5.5l-5 14.3-3.8-1.3 2.2-6.3L10.2 47.4z"
      fill={Colors.BRAND_BLUE_300}
    />
    {COINS.map(({ x, y }) => (
      <G key={x} stroke={Colors.WHITE} strokeWidth={1.5} strokeLinecap="round">
        <Circle cx={x} cy={y} r={9} fill={Colors.BRAND_PINK_500} />
        <Path
          d={`M${x + 3} ${y - 2.5}c-.5-1.3-1.6-1.9-3-1.9-1.8 0-3 .8-3 2.1 0 3 6.2 1.5 6.2 4.5 0 1.4-1.3 2.2-3.2 2.2-1.6 0-2.8-.7-3.2-1.9M${x} ${y - 6}v12`}
        />
      </G>
    ))}
  </Svg>
);

const stack = (x: number, bars: number) =>
  Array.from({ length: bars }, (_, n) => `M${x} ${84 - n * 8}h20v6h-20z`).join('');
