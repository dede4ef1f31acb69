import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const ChevronUp = lineIcon('m6 18 8-8 8 8', {
  box: [28, 28],
  strokeWidth: 1.667,
  color: Colors.WHITE,
});
