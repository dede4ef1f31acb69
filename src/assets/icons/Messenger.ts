import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Messenger = lineIcon(
  'M12 2.5c-5.4 0-9.5 3.9-9.5 8.9 0 2.8 1.3 5.2 3.4 6.8v3.3l3.1-1.7c.9.3 1.9.4 3 .4 5.4 0 9.5-3.9 9.5-8.8s-4.1-8.9-9.5-8.9zM6.5 13.5l4-4.3 2.8 2.6 4.2-2.6-4 4.3-2.8-2.6z',
  { color: Colors.BRAND_BLUE_500 },
);
