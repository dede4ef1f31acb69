import { lineIcon } from './drawing';

export const ArrowDown = lineIcon('M1.5 1.5 9 7.8l7.5-6.3', { box: [18, 9], strokeWidth: 2 });
