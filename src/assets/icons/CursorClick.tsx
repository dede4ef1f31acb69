import { Colors } from '@/theme/colors';
import { areaIcon, type IconProps } from './drawing';

const Pointer = areaIcon(
  'm16.74 16.74 16.19 5.59-6.11 3.74a2 2 0 0 0-.75.75l-3.74 6.11zm-2.69-.12a2.02 2.02 0 0 1 2.57-2.57l17.58 6.08a2.27 2.27 0 0 1 .44 4.08l-6.47 3.96-3.96 6.47a2.27 2.27 0 0 1-4.08-.44zm-.58-12.4V8.7a1.25 1.25 0 0 0 2.5 0V4.22a1.25 1.25 0 0 0-2.5 0zM4.22 15.97H8.7a1.25 1.25 0 0 0 0-2.5H4.22a1.25 1.25 0 0 0 0 2.5zm2.19-7.79 3.07 3.07a1.25 1.25 0 0 0 1.77-1.77L8.18 6.41a1.25 1.25 0 0 0-1.77 1.77zm14.85-1.77-3.07 3.07a1.25 1.25 0 0 0 1.77 1.77l3.07-3.07a1.25 1.25 0 0 0-1.77-1.77zM8.18 23.03l3.07-3.07a1.25 1.25 0 0 0-1.77-1.77l-3.07 3.07a1.25 1.25 0 0 0 1.77 1.77z',
  { box: [40, 40], unscaled: true, color: Colors.BRAND_BLUE_400 },
);

export const CursorClick = ({ size, color }: IconProps) => (
  <Pointer width={size} height={size} color={color} />
);
