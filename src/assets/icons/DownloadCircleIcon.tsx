import { Colors } from '@/theme/colors';
import { downloadLines } from './Download';
import { discIcon, type IconProps } from './drawing';

const Disc = discIcon(downloadLines, { canvas: [40, 40] });

export const DownloadCircleIcon = (props: IconProps) => (
  <Disc backgroundColor={Colors.TEXT_BLACK_500} {...props} />
);
