import { Colors } from '@/theme/colors';
import { circleAddLines } from './CircleAdd';
import { lineIcon } from './drawing';

export const PlusCircleIcon = lineIcon(circleAddLines, { color: Colors.BRAND_BLUE_500 });
