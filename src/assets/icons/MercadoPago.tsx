import { Fonts } from '@/theme/fonts';
import { Ellipse, Path, Svg, Text } from './svg';

const SKY = '#00A6E0';
const NAVY = '#23306B';

/** A stand-in for the payment provider's logo: two hands that meet, and its name. */
export const MercadoPago = () => (
  <Svg width={96} height={25} viewBox="0 0 96 25" fill="none">
    <Ellipse cx={17} cy={12.5} rx={15.5} ry={10.5} fill={SKY} stroke={NAVY} strokeWidth={1.5} />
    <Path
      d="M3 10c4 1.5 7 .5 9.5-1 2-1.200 4-1 5.5.3l5.5 4.700M31 10c-4 1.5-7 .5-9.5-.5-2-.8-3.5-.5-5 .7l-2 1.600"
      stroke="#fff"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Text x={37} y={11.5} fill={NAVY} fontSize={11} {...Fonts.BOLD}>
      mercado
    </Text>
    <Text x={37} y={21.5} fill={NAVY} fontSize={11} {...Fonts.BOLD}>
      pago
    </Text>
  </Svg>
);
