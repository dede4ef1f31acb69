import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const chevronLeftLines = 'm15 5-7 7 7 7';

export const ChevronLeft = lineIcon(chevronLeftLines, {
  strokeWidth: 2,
  color: Colors.BRAND_BLUE_500,
});
