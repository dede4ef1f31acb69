import { Colors } from '@/theme/colors';
import { canvasIcon } from './drawing';

export const BellIconEnabled = canvasIcon({
  areas:
    'M11 2a1.4 1.4 0 0 1 1.4 1.4v.5A6 6 0 0 1 17 9.7v3.8l1.7 2.4a1 1 0 0 1-.8 1.6H4.1a1 1 0 0 1-.8-1.6L5 13.5V9.7a6 6 0 0 1 4.6-5.8v-.5A1.4 1.4 0 0 1 11 2zM8.5 18.7h5a2.5 2.5 0 0 1-5 0zM1.22 7.42a10 10 0 0 1 3.9-6.01.8.8 0 0 1 .94 1.29 8.4 8.4 0 0 0-3.28 5.05.8.8 0 0 1-1.56-.33zm15.66-6.01a10 10 0 0 1 3.9 6.01.8.8 0 0 1-1.56.33 8.4 8.4 0 0 0-3.28-5.05.8.8 0 0 1 .94-1.29z',
  paint: Colors.BRAND_GREEN_600,
});
