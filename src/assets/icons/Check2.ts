import { Colors } from '@/theme/colors';
import { areaIcon } from './drawing';

export const Check2 = areaIcon(
  'm1.32 7.25 4.2 3.9a1.3 1.3 0 0 0 1.8-.03l8.4-8.4A1.3 1.3 0 0 0 13.88.88L6.37 8.39 3.08 5.35a1.3 1.3 0 0 0-1.76 1.9z',
  { box: [17, 12], color: Colors.TEXT_BLACK_500 },
);
