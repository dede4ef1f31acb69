import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Whatsapp = lineIcon(
  'M2.5 21.5 4 16.3A9.7 9.7 0 1 1 7.7 20zM9.2 7.2l1.5 2.3-1 1.3a6.5 6.5 0 0 0 3.5 3.5l1.3-1 2.3 1.5c-.3 1.5-1.5 2.3-3 2a9 9 0 0 1-6.6-6.6c-.3-1.5.5-2.7 2-3z',
  { color: Colors.WHATSAPP },
);
