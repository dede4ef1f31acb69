import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Phone = lineIcon(
  'm6.8 2.9-2.2.9A2 2 0 0 0 3.3 6c1.2 7.6 7.1 13.5 14.7 14.7a2 2 0 0 0 2.2-1.3l.9-2.2a1.5 1.5 0 0 0-.7-1.9L17 13.5a1.5 1.5 0 0 0-1.8.3l-1.4 1.5a12.5 12.5 0 0 1-5.1-5.1l1.5-1.4a1.5 1.5 0 0 0 .3-1.8L8.7 3.6a1.5 1.5 0 0 0-1.9-.7z',
  { color: Colors.BRAND_PINK_500 },
);
