import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const ExportIcon = lineIcon(
  'M12 14.5v-12M7.5 7 12 2.5 16.5 7m-9 3.5h-2a2 2 0 0 0-2 2v7a2 2 0 0 0 2 2h13a2 2 0 0 0 2-2v-7a2 2 0 0 0-2-2h-2',
  { canvas: [20, 20], color: Colors.BRAND_BLUE_500 },
);
