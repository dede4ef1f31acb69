import { Circle, G, Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

const { BRAND_PINK_300, BRAND_PINK_500, BRAND_BLUE_200, BRAND_BLUE_300, BRAND_BLUE_500, WHITE } =
  Colors;

interface WelcomeCatalogProps {
  height: number | string;
  width: number | string;
}

/** A phone with a catalog on it, whose products carry her earnings. */
export const WelcomeCatalog = ({ height, width }: WelcomeCatalogProps) => (
  <Svg width={width} height={height} viewBox="0 0 220 313" fill="none">
    <Path
      d="M52 6h116a20 20 0 0 1 20 20v261a20 20 0 0 1-20 20H52a20 20 0 0 1-20-20V26A20 20 0 0 1 52 6z"
      fill={WHITE}
      stroke={BRAND_BLUE_500}
      strokeWidth={5}
    />
    <Path d="M94 19h32" stroke={BRAND_BLUE_500} strokeWidth={5} strokeLinecap="round" />
    <Path d="M48 36h124v30H48z" fill={BRAND_PINK_300} />
    <Path d="M62 51h56" stroke={WHITE} strokeWidth={7} strokeLinecap="round" />
    <Path
      d="M48 78h58v72H48zm66 0h58v72h-58zM48 186h58v72H48zm66 0h58v72h-58z"
      fill={BRAND_BLUE_200}
    />
    <Path
      d="M54 162h46M54 173h28m38-11h46m-46 11h28M54 270h46M54 281h28m38-11h46m-46 11h28"
      stroke={BRAND_BLUE_300}
      strokeWidth={5}
      strokeLinecap="round"
    />
    <Path
      d="M58 132c8 0 13-5 16-14l9 9c5 5 13 4 15 10v5H58zm74-42 8 4h6l8-4 10 9-6 9-5-3v31h-20v-31l-5 3-6-9zm-68 108h26l5 48H81l-4-30-4 30H59zm70 14h32l4 32h-40zm8 0c0-14 16-14 16 0"
      fill={BRAND_BLUE_300}
    />
    <PriceTag x={88} y={98} />
    <PriceTag x={150} y={126} />
    <PriceTag x={84} y={214} />
  </Svg>
);

const PriceTag = ({ x, y }: { x: number; y: number }) => (
  <G transform={`translate(${x} ${y})`}>
    <Path
      d="M14 0h36a6 6 0 0 1 6 6v24a6 6 0 0 1-6 6H14a6 6 0 0 1-5-2L1 21a5 5 0 0 1 0-6L9 2a6 6 0 0 1 5-2z"
      fill={BRAND_PINK_500}
    />
    <Circle cx={11} cy={18} r={3} fill={WHITE} />
    <Path d="m27 27 14-18" stroke={WHITE} strokeWidth={3} strokeLinecap="round" />
    <Circle cx={28} cy={12} r={4} stroke={WHITE} strokeWidth={3} />
    <Circle cx={40} cy={24} r={4} stroke={WHITE} strokeWidth={3} />
  </G>
);
