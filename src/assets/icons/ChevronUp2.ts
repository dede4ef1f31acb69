import { Colors } from '@/theme/colors';
import { canvasIcon } from './drawing';

export const ChevronUp2 = canvasIcon({ lines: 'm5 15.5 7-7 7 7', paint: Colors.TEXT_BLACK_500 });
