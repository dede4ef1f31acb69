import { Colors } from '@/theme/colors';
import { chevronLeftLines } from './ChevronLeft';
import { lineIcon } from './drawing';

export const ChevronLeftDisabled = lineIcon(chevronLeftLines, {
  strokeWidth: 2,
  paint: Colors.GRAY_500,
});
