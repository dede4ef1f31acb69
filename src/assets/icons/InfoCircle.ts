import { Colors } from '@/theme/colors';
import { canvasIcon } from './drawing';

export const InfoCircle = canvasIcon({
  areas:
    'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm1.9 0a8.1 8.1 0 1 0 16.2 0 8.1 8.1 0 1 0-16.2 0zm8.1-1.5h0a1 1 0 0 1 1 1V16a1 1 0 0 1-1 1h0a1 1 0 0 1-1-1v-4.5a1 1 0 0 1 1-1zm-1.2-2.9a1.2 1.2 0 1 0 2.4 0 1.2 1.2 0 1 0-2.4 0z',
  paint: Colors.TEXT_BLACK_500,
});
