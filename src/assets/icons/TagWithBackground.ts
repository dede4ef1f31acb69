import { discIcon } from './drawing';
import { labelLines } from './Label';

export const TagWithBackground = discIcon(labelLines);
