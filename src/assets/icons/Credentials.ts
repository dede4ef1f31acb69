import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Credentials = lineIcon(
  'M4.5 7.6h19a2.5 2.5 0 0 1 2.5 2.5v11a2.5 2.5 0 0 1-2.5 2.5h-19A2.5 2.5 0 0 1 2 21.1v-11a2.5 2.5 0 0 1 2.5-2.5zm6.4-3.2a3.1 3.1 0 1 0 6.2 0 3.1 3.1 0 1 0-6.2 0zm-3.3 8.8a1.7 1.7 0 1 0 3.4 0 1.7 1.7 0 1 0-3.4 0zM6 19.5a3.5 3.5 0 0 1 6.6 0m4.4-6.3h4.5M17 18.5h4.5',
  { box: [28, 25], strokeWidth: 2.5, paint: Colors.PINK },
);
