import { Colors } from '@/theme/colors';
import { clipLines } from './Clip';
import { discIcon, type IconProps } from './drawing';

const Disc = discIcon(clipLines, { canvas: [40, 40] });

export const CopyLinkCircleIcon = (props: IconProps) => (
  <Disc backgroundColor={Colors.GRAY_700} {...props} />
);
