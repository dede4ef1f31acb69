import { lineIcon } from './drawing';

export const Back = lineIcon('M21 12H3.5M11 4.5 3.5 12l7.5 7.5', { strokeWidth: 2.25 });
