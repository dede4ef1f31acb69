import { picture } from '@/assets/icons/picture';
import { Circle, G, Path, Text } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

const { WHITE, GRAY_300, GRAY_400, TEXT_BLACK_500, BRAND_PINK_300, BRAND_PINK_500 } = Colors;
const { BRAND_BLUE_100, BRAND_BLUE_300, BRAND_BLUE_500, BRAND_GREEN_300, BRAND_GREEN_600 } = Colors;
const { BRAND_YELLOW_300, BRAND_YELLOW_500, BRAND_PINK_700, WHATSAPP } = Colors;
const ROSE = '#F3C3D0';
const SKIN = '#E8B08D';
const HAIR = '#3B2320';

/** A rectangle with round corners. */
const box = (x: number, y: number, width: number, height: number, corner = 8) =>
  `M${x + corner} ${y}h${width - 2 * corner}a${corner} ${corner} 0 0 1 ${corner} ${corner}v${height - 2 * corner}a${corner} ${corner} 0 0 1-${corner} ${corner}h-${width - 2 * corner}a${corner} ${corner} 0 0 1-${corner}-${corner}v-${height - 2 * corner}a${corner} ${corner} 0 0 1 ${corner}-${corner}z`;

const Ground = ({ color }: { color: string }) => <Path d={box(0, 0, 350, 220, 20)} fill={color} />;

const Line = ({
  x,
  y,
  length,
  color = GRAY_300,
}: Record<'x' | 'y' | 'length', number> & { color?: string }) => (
  <Path d={`M${x} ${y}h${length}`} stroke={color} strokeWidth={7} strokeLinecap="round" />
);

const Shoe = ({ x, y, color }: { x: number; y: number; color: string }) => (
  <G transform={`translate(${x} ${y}) scale(0.3)`}>
    <Path d="M20 40c14 8 30 2 40-12l50 30c18 10 46 6 54 22v10H20z" fill={color} />
    <Path d="M16 84h150v6c0 6-4 8-8 8H24c-5 0-8-3-8-8z" fill={TEXT_BLACK_500} />
    <Path d="M70 36 58 50M84 44 72 58M98 52 86 66" stroke={WHITE} strokeWidth={7} />
  </G>
);

const Face = ({ x, y, hair = HAIR }: { x: number; y: number; hair?: string }) => (
  <G transform={`translate(${x} ${y})`}>
    <Circle cx={0} cy={0} r={16} fill={ROSE} />
    <Path d="M-10 10C-14-14 14-14 10 10z" fill={hair} />
    <Circle cx={0} cy={0} r={7} fill={SKIN} />
    <Path d="M-11 11.500a11 8 0 0 1 22 0A16 16 0 0 1-11 11.500z" fill={BRAND_BLUE_500} />
  </G>
);

const Tick = ({ x, y }: { x: number; y: number }) => (
  <>
    <Circle cx={x} cy={y} r={11} fill={BRAND_GREEN_600} />
    <Path
      d={`M${x - 5} ${y}l4 4 7-8`}
      fill="none"
      stroke={WHITE}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
);

const Bag = () => (
  <>
    <Path d="M28 30c0-30 44-30 44 0" fill="none" stroke={BRAND_PINK_700} strokeWidth={6} />
    <Path d="M8 28h84l8 84H0z" fill={BRAND_PINK_500} />
    <Path d="M50 86 36 72a9 9 0 0 1 14-11 9 9 0 0 1 14 11z" fill={WHITE} />
  </>
);

/** She chooses what she earns, and the price follows. */
export const PricesPicture = picture(
  350,
  220,
  <>
    <Ground color={BRAND_GREEN_300} />
    <Path d={box(40, 30, 270, 160, 14)} fill={WHITE} />
    {['+30%', '+40%', '+50%'].map((margin, at) => (
      <G key={margin}>
        <Path
          d={box(58 + at * 80, 48, 72, 36, 18)}
          fill={at === 1 ? BRAND_PINK_500 : WHITE}
          stroke={at === 1 ? BRAND_PINK_500 : GRAY_400}
          strokeWidth={2}
        />
        <Text
          x={94 + at * 80}
          y={72}
          textAnchor="middle"
          fontFamily="Roboto"
          fontSize={16}
          fontWeight="bold"
          fill={at === 1 ? WHITE : TEXT_BLACK_500}
        >
          {margin}
        </Text>
      </G>
    ))}
    <Shoe x={62} y={106} color={BRAND_BLUE_500} />
    <Line x={136} y={122} length={70} />
    <Line x={136} y={142} length={46} />
    <Text
      x={292}
      y={140}
      textAnchor="end"
      fontFamily="Roboto"
      fontSize={24}
      fontWeight="bold"
      fill={BRAND_PINK_500}
    >
      $1,400
    </Text>
    <Line x={62} y={172} length={226} color={BRAND_GREEN_300} />
    <Line x={62} y={172} length={110} color={BRAND_GREEN_600} />
  </>,
);

/** The link goes out to a client in a chat. */
export const LinkPicture = picture(
  350,
  220,
  <>
    <Ground color={BRAND_BLUE_100} />
    <Face x={44} y={62} />
    <Path d={`${box(72, 34, 210, 74, 14)}M76 84 62 100l30 0z`} fill={WHITE} />
    <Path d={box(84, 46, 50, 50, 6)} fill={ROSE} />
    <Shoe x={86} y={56} color={BRAND_PINK_500} />
    <Line x={148} y={60} length={112} color={BRAND_BLUE_300} />
    <Line x={148} y={80} length={76} />
    <Path d={`${box(150, 128, 130, 56, 14)}M276 166l14 14-30 0z`} fill={WHATSAPP} />
    <Line x={168} y={148} length={90} color={WHITE} />
    <Line x={168} y={166} length={54} color={WHITE} />
    <Face x={308} y={156} hair={BRAND_PINK_700} />
  </>,
);

/** A client's bag is on its way to her. */
export const BagPicture = picture(
  350,
  220,
  <>
    <Ground color={BRAND_YELLOW_300} />
    <G transform="translate(44 56)">
      <Bag />
    </G>
    <Path
      d="M160 116h46m-14-14 14 14-14 14"
      fill="none"
      stroke={BRAND_PINK_500}
      strokeWidth={7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path d={box(228, 24, 92, 172, 14)} fill={TEXT_BLACK_500} />
    <Path d={box(234, 32, 80, 156, 8)} fill={WHITE} />
    <Face x={274} y={62} />
    <Shoe x={246} y={84} color={BRAND_BLUE_500} />
    <Shoe x={246} y={118} color={BRAND_PINK_500} />
    <Path d={box(246, 160, 56, 16, 8)} fill={BRAND_PINK_500} />
  </>,
);

/** Her notebook: whose order is new, and whose is done. */
export const OrdersPicture = picture(
  350,
  220,
  <>
    <Ground color={ROSE} />
    {[HAIR, BRAND_PINK_700, BRAND_YELLOW_500].map((hair, at) => (
      <G key={hair} transform={`translate(40 ${20 + at * 62})`}>
        <Path d={box(0, 0, 270, 54, 12)} fill={WHITE} />
        <Face x={30} y={27} hair={hair} />
        <Line x={62} y={20} length={96} color={GRAY_400} />
        <Line x={62} y={36} length={60} />
        {at === 0 ? (
          <Circle cx={240} cy={27} r={7} fill={BRAND_PINK_500} />
        ) : (
          <Tick x={240} y={27} />
        )}
      </G>
    ))}
  </>,
);

/** What is bought is ticked off. */
export const ProductsPicture = picture(
  350,
  220,
  <>
    <Ground color={BRAND_BLUE_100} />
    {[BRAND_BLUE_500, BRAND_PINK_500, BRAND_YELLOW_500].map((color, at) => (
      <G key={color} transform={`translate(${24 + at * 104} 28)`}>
        <Path d={box(0, 0, 94, 124, 12)} fill={WHITE} />
        <Shoe x={18} y={24} color={color} />
        <Line x={18} y={82} length={58} color={GRAY_400} />
        <Line x={18} y={100} length={34} />
        {at < 2 ? (
          <Tick x={80} y={14} />
        ) : (
          <Circle cx={80} cy={14} r={10} fill={WHITE} stroke={GRAY_400} strokeWidth={2} />
        )}
      </G>
    ))}
    <Path d={box(60, 168, 230, 32, 16)} fill={BRAND_PINK_500} />
    <Line x={128} y={184} length={94} color={WHITE} />
  </>,
);

/** A member with her phone, and what comes in through it. */
/** Its middle third is what a phone shows. */
export const HeroPicture = picture(
  1170,
  420,
  <G transform="translate(390 0)">
    <Path d="M-390 0H780v420H-390z" fill={ROSE} />
    <Circle cx={320} cy={90} r={130} fill={BRAND_PINK_300} opacity={0.5} />
    <Circle cx={40} cy={300} r={120} fill={WHITE} opacity={0.35} />
    <G transform="translate(39 -58) scale(0.52)">
      <Path
        d="M170 300C150 110 450 110 430 300c30 120 10 200-10 240H180c-20-40-40-120-10-240"
        fill={HAIR}
      />
      <Path d="M70 620c20-130 150-170 230-170s210 20 230 170v320H70z" fill={BRAND_BLUE_500} />
      <Path d="M252 380h96v72c-18 40-78 40-96 0z" fill="#D99A78" />
      <Path d="M202 300a98 118 0 1 0 196 0 98 118 0 1 0-196 0z" fill={SKIN} />
      <Path
        d="M198 300c-2-110 62-120 132-110 70 6 78 60 72 110-22-38-62-60-102-64-50 14-80 26-102 64"
        fill={HAIR}
      />
      <Circle cx={262} cy={306} r={9} fill={HAIR} />
      <Circle cx={338} cy={306} r={9} fill={HAIR} />
      <Path d="M262 352c18 32 58 32 76 0z" fill={WHITE} stroke="#A8434A" strokeWidth={6} />
    </G>
    <G transform="translate(296 62) rotate(10) scale(0.82)">
      <Path d={box(0, 0, 78, 142, 12)} fill={TEXT_BLACK_500} />
      <Path d={box(6, 8, 66, 126, 7)} fill={WHITE} />
      <Shoe x={12} y={18} color={BRAND_PINK_500} />
      <Line x={18} y={62} length={42} color={GRAY_400} />
      <Shoe x={12} y={68} color={BRAND_BLUE_500} />
      <Path d={box(14, 108, 50, 14, 7)} fill={BRAND_PINK_500} />
    </G>
    <G transform="translate(22 54) scale(0.66) rotate(-8)">
      <Bag />
    </G>
    <Circle cx={88} cy={172} r={20} fill={BRAND_YELLOW_500} />
    <Text
      x={88}
      y={181}
      textAnchor="middle"
      fontFamily="Roboto"
      fontSize={26}
      fontWeight="bold"
      fill={WHITE}
    >
      $
    </Text>
  </G>,
);
