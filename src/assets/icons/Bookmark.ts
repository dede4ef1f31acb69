import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Bookmark = lineIcon(
  'M3.5 1.5h9A1.5 1.5 0 0 1 14 3v15.3l-6-4.2-6 4.2V3a1.5 1.5 0 0 1 1.5-1.5z',
  { box: [16, 20], strokeWidth: 2, paint: Colors.BRAND_BLUE_500 },
);
