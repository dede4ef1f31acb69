import { Circle, Path, Svg, Text } from '@/assets/icons/svg';
import { Fonts } from '@/theme/fonts';

// Stand-ins for the logos of the places where she can pay, in their colours.

const roundedBox = (width: number, height: number, radius: number) =>
  `M${radius} 0H${width - radius}a${radius} ${radius} 0 0 1 ${radius} ${radius}V${height - radius}a${radius} ${radius} 0 0 1-${radius} ${radius}H${radius}a${radius} ${radius} 0 0 1-${radius}-${radius}V${radius}a${radius} ${radius} 0 0 1 ${radius}-${radius}z`;

const middle = { textAnchor: 'middle', ...Fonts.BOLD } as const;

export const FarmaciaDelAhorro = () => (
  <Svg width={83} height={34} viewBox="0 0 83 34">
    <Path d={roundedBox(83, 34, 6)} fill="#D8232A" />
    <Path d="M10 12h5v-5h5v5h5v5h-5v5h-5v-5h-5z" transform="translate(-4 2.500)" fill="#fff" />
    <Text {...middle} x={52} y={15} fontSize={10} fill="#fff">
      Farmacias
    </Text>
    <Text {...middle} x={52} y={26} fontSize={9.5} fill="#fff">
      del Ahorro
    </Text>
  </Svg>
);

export const SevenIcon = () => (
  <Svg width={41} height={40} viewBox="0 0 41 40">
    <Path d={roundedBox(41, 40, 4)} fill="#00703C" />
    <Path d="M4 4h33v32H4z" fill="#fff" />
    <Path d="M10 7h21v6H10z" fill="#F58220" />
    <Path d="M23 13h8c-4 5-7 11-7 20h-8c0-8 3-14 7-20z" fill="#EE2526" />
    <Path d="M4 19.500h33v8H4z" fill="#fff" />
    <Text {...middle} x={20.5} y={26.5} fontSize={8.5} fill="#00703C">
      ELEVEN
    </Text>
  </Svg>
);

export const ChedrauiIcon = () => (
  <Svg width={59} height={40} viewBox="0 0 59 40">
    <Path d={roundedBox(59, 40, 4)} fill="#F57E20" />
    <Path d="M0 29q29.500-8 59 0v7a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4z" fill="#1F3B8C" />
    <Text {...middle} x={29.5} y={20} fontSize={12.5} fill="#fff">
      Chedraui
    </Text>
  </Svg>
);

export const CirculoK = () => (
  <Svg width={41} height={40} viewBox="0 0 41 40">
    <Path d={roundedBox(41, 40, 4)} fill="#DA291C" />
    <Circle cx={20.5} cy={20} r={14.5} fill="none" stroke="#fff" strokeWidth={3.5} />
    <Text {...middle} x={20.5} y={27} fontSize={20} fill="#fff">
      K
    </Text>
  </Svg>
);

export const FarmaciaBenavides = () => (
  <Svg width={43} height={40} viewBox="0 0 43 40">
    <Path d={roundedBox(43, 40, 4)} fill="#00539B" />
    <Path d="M18 6h7v5h5v7h-5v5h-7v-5h-5v-7h5z" fill="#fff" />
    <Text {...middle} x={21.5} y={34} fontSize={8} fill="#fff">
      Benavides
    </Text>
  </Svg>
);

export const BBVA = () => (
  <Svg width={110} height={34} viewBox="0 0 110 34">
    <Text x={0} y={28} fontSize={33} fill="#072146" {...Fonts.BOLD}>
      BBVA
    </Text>
  </Svg>
);
