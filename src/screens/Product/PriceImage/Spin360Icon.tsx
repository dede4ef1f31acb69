import { lineIcon } from '@/assets/icons/drawing';
import { Colors } from '@/theme/colors';

const CircularArrow = lineIcon('M20 12a8 8 0 1 1-2.6-5.9M20.5 3.5v4h-4');

export const Spin360Icon = () => (
  <CircularArrow width={24} height={24} color={Colors.BRAND_PINK_550} />
);
