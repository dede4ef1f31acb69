import { Colors } from '@/theme/colors';
import { areaIcon } from './drawing';

export const UserProfileIcon = areaIcon(
  'M.5 13a12.5 12.5 0 1 0 25 0 12.5 12.5 0 1 0-25 0zm2.2 0a10.3 10.3 0 1 0 20.6 0 10.3 10.3 0 1 0-20.6 0zm6.4-3.2a3.9 3.9 0 1 0 7.8 0 3.9 3.9 0 1 0-7.8 0zm-2.9 9a7.4 5 0 0 1 13.6 0 8.9 8.9 0 0 1-13.6 0z',
  { box: [26, 26], color: Colors.BRAND_BLUE_400 },
);
