import { areaIcon } from '@/assets/icons/drawing';
import { Colors } from '@/theme/colors';

const look = { canvas: [36, 36], color: Colors.WHITE } as const;

export const PlayMark = areaIcon(
  'M7 4.5v15a1 1 0 0 0 1.5.86l13-7.5a1 1 0 0 0 0-1.72l-13-7.5A1 1 0 0 0 7 4.5z',
  look,
);
export const PauseMark = areaIcon('M6 4h4v16H6zM14 4h4v16h-4z', look);
