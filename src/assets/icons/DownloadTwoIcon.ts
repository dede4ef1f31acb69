import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const DownloadTwoIcon = lineIcon(
  'M12 2v14m-6-5.5 6 6 6-6m-16 7v4A2.5 2.5 0 0 0 4.5 24h15a2.5 2.5 0 0 0 2.5-2.5v-4',
  { box: [24, 26], strokeWidth: 2.5, color: Colors.BRAND_BLUE_400 },
);
