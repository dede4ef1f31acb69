import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Exclamation = lineIcon('M12 3.5v11m0 5.7v.01', {
  strokeWidth: 3.2,
  color: Colors.BRAND_RED_700,
});
