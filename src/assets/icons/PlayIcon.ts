import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const PlayIcon = lineIcon(
  'M2 19.5a17.5 17.5 0 1 0 35 0 17.5 17.5 0 1 0-35 0zm13-5.3a1.8 1.8 0 0 1 2.73-1.54l8.74 5.3a1.8 1.8 0 0 1 0 3.08l-8.74 5.3A1.8 1.8 0 0 1 15 24.8z',
  { box: [39, 39], strokeWidth: 2.5, color: Colors.BRAND_BLUE_500, adjustable: true },
);
