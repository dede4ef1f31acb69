import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Logo = lineIcon(
  'M16.7 5.7a8.5 8.5 0 1 0 0 12.6m.85-6.3a.45.45 0 1 0 .9 0 .45.45 0 1 0-.9 0z',
  { strokeWidth: 3.5, color: Colors.BRAND_PINK_500 },
);
