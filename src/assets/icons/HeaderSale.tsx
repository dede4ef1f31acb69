import { Colors } from '@/theme/colors';
import { Circle, G, Path, Svg } from './svg';

const STACKS = [
  { x: 20, bars: 2, color: Colors.BRAND_PINK_400 },
  { x: 42, bars: 4, color: Colors.BRAND_PINK_300 },
  { x: 64, bars: 6, color: Colors.BRAND_PINK_600 },
  { x: 86, bars: 8, color: Colors.BRAND_PINK_400 },
];

const COINS = [
  { x: 29, y: 59 },
  { x: 51, y: 43 },
  { x: 73, y: 27 },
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
      d="m11.68 38.18 34.29-24.94-3.09-4.25L57 8l-5.29 13.12-3.09-4.24-34.3 24.94z"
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
  Array.from({ length: bars }, (_, n) => `M${x} ${80 - n * 8}h18v6h-18z`).join('');
