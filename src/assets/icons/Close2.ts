import { lineIcon } from './drawing';

export const Close2 = lineIcon('m2 2 10 10m0-10L2 12', { box: [14, 14], strokeWidth: 2.6 });
