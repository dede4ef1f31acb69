import { Colors } from '@/theme/colors';
import { lineIcon } from './drawing';

export const Search = lineIcon('M2.5 10.5a8 8 0 1 0 16 0 8 8 0 1 0-16 0zm13.8 5.8 5.2 5.2', {
  color: Colors.GRAY_800,
});
