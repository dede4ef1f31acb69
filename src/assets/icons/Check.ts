import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Check = lineIcon('m5.5 14.5 5.8 5.8L22.5 8.5', {
  box: [28, 28],
  strokeWidth: 1.667,
  color: Colors.WHITE,
  adjustable: true,
});
