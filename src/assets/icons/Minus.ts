import { lineIcon } from './drawing';

export const Minus = lineIcon('M3 12h18', { strokeWidth: 2.25 });
