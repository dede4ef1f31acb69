import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Share = lineIcon(
  'M12.8 4a2.4 2.4 0 1 0 4.8 0 2.4 2.4 0 1 0-4.8 0zM2 10a2.4 2.4 0 1 0 4.8 0A2.4 2.4 0 1 0 2 10zm10.8 6a2.4 2.4 0 1 0 4.8 0 2.4 2.4 0 1 0-4.8 0zM6.5 8.8l6.6-3.6m-6.6 6 6.6 3.6',
  { box: [20, 20], strokeWidth: 2, color: Colors.GRAY_700 },
);
