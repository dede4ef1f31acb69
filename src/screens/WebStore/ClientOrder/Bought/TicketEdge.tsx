import { StyleSheet } from 'react-native';
import { Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

const TEETH = 30;
const WIDTH = 12;
const HEIGHT = 10;

const zigZag = `M0 9${`l${WIDTH / 2} -8 l${WIDTH / 2} 8`.repeat(TEETH)}`;

/** Where the ticket was torn off. */
export const TicketEdge = ({ isLower = false }: { isLower?: boolean }) => (
  <Svg
    width="100%"
    height={HEIGHT}
    viewBox={`0 0 ${TEETH * WIDTH} ${HEIGHT}`}
    preserveAspectRatio="none"
    style={isLower && styles.lower}
  >
    <Path d={zigZag} fill="none" stroke={Colors.GRAY_500} strokeWidth={1} />
  </Svg>
);

const styles = StyleSheet.create({ lower: { transform: [{ scaleY: -1 }] } });
