import { lineIcon } from './drawing';

export const circleAddLines = 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm10-4.5v9M7.5 12h9';

export const CircleAdd = lineIcon(circleAddLines);
