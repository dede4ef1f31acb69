import { Colors } from '@/theme/colors';
import { Path, Svg } from './svg';

const GLASS = '#A6D5FA';
const SCALLOPS = [0, 1, 2, 3, 4, 5, 6];

/** A store front; the picture above the store hub. */
export const StoreLocation = () => (
  <Svg width={128} height={106} fill="none">
    <Path
      d="M18 22C34 2 62 8 82 5c24-3 40 14 42 38 2 22-2 46-24 55-22 8-52 6-74 2C6 96 2 78 4 58c1-14 5-26 14-36z"
      fill={Colors.BRAND_PINK_300}
      opacity={0.4}
    />
    <Path d="M25 38h78v56H25z" fill={Colors.STATUS_INFORMATION} />
    <Path d="M25 44h78v10H25zM32 61h17v17H32zM79 61h17v17H79z" fill={GLASS} />
    <Path d="M54 61h20v33H54z" fill={Colors.WHITE} />
    <Path d="M63 61h2v33h-2z" fill={GLASS} />
    {SCALLOPS.map((n) => (
      <Path
        key={n}
        d={`M${18.5 + n * 13} 28h13v16a6.5 6.5 0 0 1-13 0z`}
        fill={n % 2 ? Colors.BRAND_PINK_400 : Colors.BRAND_PINK_600}
      />
    ))}
    <Path d="M20.5 20h87a2 2 0 0 1 2 2v7h-91v-7a2 2 0 0 1 2-2z" fill={Colors.PINK} />
  </Svg>
);
