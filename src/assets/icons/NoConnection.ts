import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const NoConnection = lineIcon(
  'M4 4l16 16M8.2 8.4a6 6 0 0 0-1 2A4.3 4.3 0 0 0 7.3 19H17M19.4 17.6A4 4 0 0 0 17.6 10.6 6 6 0 0 0 11.2 6.1',
  { strokeWidth: 1.5, color: Colors.GRAY_700 },
);
