import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const ArrowClickIcon = lineIcon(
  'M9.2 9.58a.3.3 0 0 1 .38-.38l10.67 3.67a.6.6 0 0 1 .11 1.09l-3.92 2.26a1 1 0 0 0-.22.22l-2.26 3.92a.6.6 0 0 1-1.09-.11zM9 2.3v2.9M2.3 9h2.9m-.9-4.7 2 2m7.4-2-2 2m-7.4 7.4 2-2',
  { canvas: [64, 64], color: Colors.BRAND_PINK_500 },
);
