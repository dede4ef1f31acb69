import { Colors } from '@/theme/colors';
import { areaIcon } from './drawing';

export const Facebook = areaIcon(
  'M1 12a11 11 0 1 0 22 0 11 11 0 1 0-22 0zm9.3 7.5v-6.2H8v-2.7h2.3V9.4a3.9 3.9 0 0 1 3.9-3.9h1.6v2.7h-1.4A1.4 1.4 0 0 0 13 9.6v1h2.7v2.7H13v6.2z',
  { color: Colors.FACEBOOK },
);
