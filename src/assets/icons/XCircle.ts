import { Colors } from '@/theme/colors';
import { areaIcon } from './drawing';

export const XCircle = areaIcon(
  'M3 36a33 33 0 1 0 66 0 33 33 0 1 0-66 0zm5.2 0a27.8 27.8 0 1 0 55.6 0 27.8 27.8 0 1 0-55.6 0zm39.18 7.71a2.6 2.6 0 0 1-3.67 3.67L36 39.68l-7.71 7.7a2.6 2.6 0 0 1-3.67-3.67l7.7-7.71-7.7-7.71a2.6 2.6 0 0 1 3.67-3.67l7.71 7.7 7.71-7.7a2.6 2.6 0 0 1 3.67 3.67L39.68 36z',
  { box: [72, 72], color: Colors.TEXT_BLACK_500 },
);
