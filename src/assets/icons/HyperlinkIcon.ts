import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const HyperlinkIcon = lineIcon(
  'M5.3 3h-3A1.3 1.3 0 0 0 1 4.3v7.4A1.3 1.3 0 0 0 2.3 13h7.4a1.3 1.3 0 0 0 1.3-1.3v-3M8 1h4v4m0-4L5.8 7.2',
  { box: [13, 14], strokeWidth: 1.5, color: Colors.BRAND_BLUE_500 },
);
