import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Camera = lineIcon(
  'M3.5 10.5A2.5 2.5 0 0 1 6 8h2.6l1.7-2.8a1.5 1.5 0 0 1 1.3-.7h4.8a1.5 1.5 0 0 1 1.3.7L19.4 8H22a2.5 2.5 0 0 1 2.5 2.5v10A2.5 2.5 0 0 1 22 23H6a2.5 2.5 0 0 1-2.5-2.5zM9.7 15a4.3 4.3 0 1 0 8.6 0 4.3 4.3 0 1 0-8.6 0z',
  { box: [28, 28], strokeWidth: 1.667, color: Colors.WHITE },
);
