import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Logo = lineIcon('M16.7 5.7a8.5 8.5 0 1 0 0 12.6m1.05-6.3h.5m-.25-.25v.5', {
  strokeWidth: 3.5,
  color: Colors.BRAND_PINK_500,
});
