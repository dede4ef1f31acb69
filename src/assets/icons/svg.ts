/** What the icons are drawn with. */
export { Circle, Ellipse, G, Path, Svg, type SvgProps, Text } from 'react-native-svg';
