import { Colors } from '@/theme/colors';
import { chevronRightLines } from './ChevronRight';
import { lineIcon } from './drawing';

export const ChevronRightDisabled = lineIcon(chevronRightLines, {
  strokeWidth: 2,
  paint: Colors.GRAY_500,
});
