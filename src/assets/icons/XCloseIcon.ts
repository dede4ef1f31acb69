import { Colors } from '@/theme/colors';
import { areaIcon } from './drawing';

export const XCloseIcon = areaIcon(
  'M1 16.5a15.5 15.5 0 1 0 31 0 15.5 15.5 0 1 0-31 0zm2.1 0a13.4 13.4 0 1 0 26.8 0 13.4 13.4 0 1 0-26.8 0zm18.53 3.64a1.05 1.05 0 0 1-1.49 1.49l-3.64-3.65-3.64 3.65a1.05 1.05 0 0 1-1.49-1.49l3.65-3.64-3.65-3.64a1.05 1.05 0 0 1 1.49-1.49l3.64 3.65 3.64-3.65a1.05 1.05 0 0 1 1.49 1.49l-3.65 3.64z',
  { box: [33, 33], canvas: [39, 39], color: Colors.BRAND_BLUE_500 },
);
