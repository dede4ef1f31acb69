import { bagLines } from './Bag';
import { discIcon } from './drawing';

export const BagWithBackgroundCircle = discIcon(bagLines, { canvas: [45, 45] });
