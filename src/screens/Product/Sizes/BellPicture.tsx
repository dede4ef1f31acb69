import { Circle, Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

const bell =
  'M60 24a5 5 0 0 1 5 5v2.2c11.6 2.3 19 11.6 19 24V70l7.2 10.4c1.7 2.5 0 5.6-3 5.6H31.8c-3 0-4.7-3.1-3-5.6L36 70V55.2c0-12.4 7.400-21.700 19-24V29a5 5 0 0 1 5-5z';

/** A bell that rings, or one that is silent. */
export const BellPicture = ({ isActive }: { isActive: boolean }) => {
  const color = isActive ? Colors.BRAND_PINK_500 : Colors.GRAY_700;
  return (
    <Svg width={120} height={120} viewBox="0 0 120 120" fill="none">
      <Circle cx={60} cy={60} r={58} fill={isActive ? Colors.BRAND_BLUE_100 : Colors.GRAY_100} />
      <Path d={bell} fill={color} />
      <Path d="M50 90h20a10 10 0 0 1-20 0z" fill={color} />
      {isActive ? (
        <Path
          d="M24 50c1.5-8 5.5-14.5 11.5-19.5M96 50c-1.5-8-5.5-14.5-11.5-19.5"
          stroke={color}
          strokeWidth={4}
          strokeLinecap="round"
        />
      ) : (
        <>
          <Path d="M30 26l62 68" stroke={Colors.GRAY_100} strokeWidth={12} />
          <Path d="M30 26l62 68" stroke={color} strokeWidth={5} strokeLinecap="round" />
        </>
      )}
    </Svg>
  );
};
