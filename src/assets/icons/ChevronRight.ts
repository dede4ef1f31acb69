import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const chevronRightLines = 'm9 5 7 7-7 7';

export const ChevronRight = lineIcon(chevronRightLines, {
  strokeWidth: 2,
  color: Colors.BRAND_BLUE_500,
  adjustable: true,
});
