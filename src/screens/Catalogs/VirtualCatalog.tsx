import { Circle, Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

interface DrawingProps {
  width: number;
  height: number;
}

const { BRAND_PINK_300, BRAND_PINK_500, BRAND_BLUE_100, BRAND_BLUE_300, BRAND_BLUE_500, WHITE } =
  Colors;

/** An open catalog with the member's price on it. */
export const VirtualCatalog = ({ width, height }: DrawingProps) => (
  <Svg width={width} height={height} viewBox="0 0 132 104" fill="none">
    <Path d="M66 22C50 11 28 10 8 15v70c20-5 42-4 58 7z" fill={BRAND_BLUE_100} />
    <Path d="M66 22c16-11 38-12 58-7v70c-20-5-42-4-58 7z" fill={WHITE} />
    <Path
      d="M66 22C50 11 28 10 8 15v70c20-5 42-4 58 7m0-70c16-11 38-12 58-7v70c-20-5-42-4-58 7m0-70v70"
      stroke={BRAND_BLUE_500}
      strokeWidth={2.5}
      strokeLinejoin="round"
    />
    <Path d="M18 25c13-2 26-1 38 5v27c-12-6-25-7-38-5z" fill={BRAND_BLUE_300} />
    <Path
      d="M18 62c13-2 26-1 38 5M18 71c8-1 16-1 24 2m34-43c12-6 25-7 38-5m-38 14c8-4 16-6 24-6"
      stroke={BRAND_BLUE_300}
      strokeWidth={3}
      strokeLinecap="round"
    />
    <Path
      d="m84 45 23-2a4 4 0 0 1 4 3l7 20a4 4 0 0 1-2 5l-24 13a5 5 0 0 1-7-2l-9-18a5 5 0 0 1 1-6l4-11a4 4 0 0 1 3-2z"
      fill={BRAND_PINK_500}
    />
    <Circle cx={86} cy={53} r={2.6} fill={WHITE} />
    <Path d="m91 76 10-18" stroke={WHITE} strokeWidth={2.6} strokeLinecap="round" />
    <Circle cx={91} cy={64} r={3.2} stroke={WHITE} strokeWidth={2.4} />
    <Circle cx={102} cy={69} r={3.2} stroke={WHITE} strokeWidth={2.4} />
    <Circle cx={22} cy={6} r={3} fill={BRAND_PINK_300} />
    <Circle cx={118} cy={98} r={3} fill={BRAND_PINK_300} />
  </Svg>
);

/** A catalog that has been taken out as a file. */
export const SampleCatalog = ({ width, height }: DrawingProps) => (
  <Svg width={width} height={height} viewBox="0 0 56 64" fill="none">
    <Path
      d="M9 3h27l11 11v38a5 5 0 0 1-5 5H9a5 5 0 0 1-5-5V8a5 5 0 0 1 5-5z"
      fill={WHITE}
      stroke={BRAND_BLUE_500}
      strokeWidth={2.5}
      strokeLinejoin="round"
    />
    <Path d="M36 3v11h11" stroke={BRAND_BLUE_500} strokeWidth={2.5} strokeLinejoin="round" />
    <Path d="M12 20h28v16H12z" fill={BRAND_BLUE_300} />
    <Path d="M12 43h16m-16 7h10" stroke={BRAND_BLUE_300} strokeWidth={3} strokeLinecap="round" />
    <Circle cx={42} cy={50} r={12} fill={BRAND_PINK_500} />
    <Path
      d="M42 44v11m-4.5-4.5L42 55l4.5-4.5"
      stroke={WHITE}
      strokeWidth={2.4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
