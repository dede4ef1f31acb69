import { picture } from '@/assets/icons/picture';
import { Circle, Path } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

const { BRAND_PINK_300, BRAND_PINK_500, BRAND_PINK_700, BRAND_BLUE_300, BRAND_BLUE_500 } = Colors;
const { BRAND_YELLOW_500, BRAND_YELLOW_700, BRAND_PINK_300_TRANSPARENT_20, WHITE, GRAY_300 } =
  Colors;

const Ground = () => <Circle cx={60} cy={60} r={58} fill={BRAND_PINK_300_TRANSPARENT_20} />;

export const RallyCup = picture(
  55,
  62,
  <>
    <Path
      d="M14 8H4c0 14 5 20 13 21M41 8h10c0 14-5 20-13 21"
      fill="none"
      stroke={BRAND_YELLOW_700}
      strokeWidth={4}
    />
    <Path d="M12 3h31v18a15.5 15.5 0 0 1-31 0z" fill={BRAND_YELLOW_500} />
    <Path d="M25 36h5v11h-5z" fill={BRAND_YELLOW_700} />
    <Path d="M15 47h25v11H15z" fill={BRAND_PINK_700} />
    <Path
      d="m27.5 10 2.6 5.3 5.9.9-4.3 4.1 1 5.9-5.2-2.8-5.2 2.8 1-5.9-4.3-4.1 5.9-.9z"
      fill={WHITE}
    />
  </>,
);

export const RallyStore = picture(
  120,
  120,
  <>
    <Ground />
    <Path d="M26 50h68v46H26z" fill={WHITE} />
    <Path d="M34 62h22v18H34z" fill={BRAND_BLUE_300} />
    <Path d="M66 62h20v34H66z" fill={BRAND_BLUE_500} />
    <Path d="m30 26-10 24h80L90 26z" fill={BRAND_PINK_500} />
    <Path
      d="M20 50a8 8 0 0 0 16 0zM52 50a8 8 0 0 0 16 0zM84 50a8 8 0 0 0 16 0z"
      fill={BRAND_PINK_500}
    />
    <Path d="M36 50a8 8 0 0 0 16 0zM68 50a8 8 0 0 0 16 0z" fill={BRAND_PINK_300} />
  </>,
);

export const RallyBasket = picture(
  120,
  120,
  <>
    <Ground />
    <Path d="M44 58c0-34 32-34 32 0" fill="none" stroke={BRAND_PINK_700} strokeWidth={5} />
    <Path d="M40 50h14l4-14h10l-2 14h16l-6 16H42z" fill={BRAND_YELLOW_500} />
    <Path d="M24 54h72l-9 42H33z" fill={BRAND_PINK_500} />
    <Path d="M42 64v22M60 64v22M78 64v22" stroke={WHITE} strokeWidth={4} strokeLinecap="round" />
  </>,
);

/** Where the goal's tab is. */
export const RallyTabCircle = picture(
  212,
  130,
  <>
    <Path d="M6 40h200v50H6z" fill={WHITE} stroke={GRAY_300} strokeWidth={2} />
    <Path d="M24 62h36v6H24zM152 62h36v6h-36z" fill={GRAY_300} />
    <Path d="M84 62h44v6H84zM74 86h64v4H74z" fill={BRAND_PINK_500} />
    <Path
      d="M52 66a54 34 0 1 0 108 0 54 34 0 1 0-108 0z"
      fill="none"
      stroke={BRAND_BLUE_500}
      strokeWidth={5}
    />
  </>,
);

export const RallyShoe = picture(
  180,
  110,
  <>
    <Path d="M20 40c14 8 30 2 40-12l50 30c18 10 46 6 54 22v10H20z" fill={BRAND_PINK_500} />
    <Path d="M16 84h150v6c0 6-4 8-8 8H24c-5 0-8-3-8-8z" fill={BRAND_BLUE_500} />
    <Path
      d="m70 36-12 14M84 44 72 58M98 52 86 66"
      stroke={WHITE}
      strokeWidth={5}
      strokeLinecap="round"
    />
    <Path d="M20 58c20 10 44 10 62 26H20z" fill={BRAND_PINK_700} />
  </>,
);

export const RallyCoat = picture(
  65,
  65,
  <>
    <Path d="m22 6-14 8-4 34h10l2-18v31h33V30l2 18h10l-4-34-14-8-10 8z" fill={BRAND_BLUE_500} />
    <Path d="m22 6 10.5 20L43 6l-4 0-6.5 6L26 6z" fill={BRAND_BLUE_300} />
    <Path d="M32.5 26v35" stroke={WHITE} strokeWidth={1.5} />
    <Circle cx={37} cy={36} r={1.8} fill={BRAND_YELLOW_500} />
    <Circle cx={37} cy={46} r={1.8} fill={BRAND_YELLOW_500} />
  </>,
);

export const RallyProgressBar = picture(
  340,
  56,
  <>
    <Path d="M14 28h312" stroke={GRAY_300} strokeWidth={14} strokeLinecap="round" />
    <Path d="M14 28h216" stroke={BRAND_PINK_500} strokeWidth={14} strokeLinecap="round" />
    <Circle cx={230} cy={28} r={14} fill={WHITE} stroke={BRAND_PINK_500} strokeWidth={5} />
    <Path
      d="M318 44V6h18l-5 7 5 7h-14"
      fill={BRAND_BLUE_500}
      stroke={BRAND_BLUE_500}
      strokeWidth={3}
    />
  </>,
);

export const RallyWomansClothes = picture(
  100,
  100,
  <Path d="M34 10c4 12 28 12 32 0l8 6-8 26 18 48H16l18-48-8-26z" fill={BRAND_PINK_500} />,
);

export const RallyBoot = picture(
  100,
  100,
  <>
    <Path d="M30 10h30v44c4 12 28 8 30 26v6H30z" fill={BRAND_YELLOW_700} />
    <Path d="M26 86h66v8H26z" fill={BRAND_PINK_700} />
    <Path d="M30 22h30" stroke={WHITE} strokeWidth={3} />
  </>,
);

const stripes = 'M0 20 60 4M10 34 90 12M30 42 110 22';

export const RallySeparatorRight = picture(
  120,
  46,
  <Path d={stripes} stroke={BRAND_PINK_300} strokeWidth={7} strokeLinecap="round" />,
);

export const RallySeparatorLeft = picture(
  120,
  46,
  <Path d={stripes} stroke={BRAND_BLUE_300} strokeWidth={7} strokeLinecap="round" />,
);
