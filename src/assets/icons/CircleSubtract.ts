import { lineIcon } from './drawing';

export const CircleSubtract = lineIcon('M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm5.5 0h9');
