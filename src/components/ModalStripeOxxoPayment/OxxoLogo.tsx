import { Circle, G, Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

const RED = '#E4002B';
const YELLOW = '#FFC72C';

interface OxxoLogoProps {
  width: number;
  height: number;
}

/** The sign of the shops where a voucher can be paid. */
export const OxxoLogo = ({ width, height }: OxxoLogoProps) => (
  <Svg width={width} height={height} viewBox="0 0 885.83 448.9">
    <Path d="M0 0h885.83v448.9H0z" fill={Colors.WHITE} />
    <Path d="M0 0h885.83v62H0zM0 386.9h885.83v62H0z" fill={YELLOW} />
    <G fill="none" stroke={RED} strokeWidth={54}>
      <Circle cx={128} cy={224.45} r={86} />
      <Path d="m248 116 182 217m0-217L248 333M456 116l182 217m0-217L456 333" />
      <Circle cx={757.83} cy={224.45} r={86} />
    </G>
  </Svg>
);
