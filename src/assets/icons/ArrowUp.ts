import { lineIcon } from './drawing';

export const ArrowUp = lineIcon('M1.5 7.8 9 1.5l7.5 6.3', { box: [18, 9], strokeWidth: 2 });
