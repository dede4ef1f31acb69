import { Colors } from '@/theme/colors';
import { areaIcon } from './drawing';

export const CouponIcon = areaIcon(
  'M3.5 2.5h21a2 2 0 0 1 2 2v4a3 3 0 0 0 0 6v4a2 2 0 0 1-2 2h-21a2 2 0 0 1-2-2v-4a3 3 0 0 0 0-6v-4a2 2 0 0 1 2-2zm0 2v2.42a5 5 0 0 1 0 9.16v2.42h21v-2.42a5 5 0 0 1 0-9.16V4.5zm13 1.7h2v2.5h-2zm0 4.05h2v2.5h-2zm0 4.05h2v2.5h-2z',
  { box: [28, 23], color: Colors.GRAY_500 },
);
