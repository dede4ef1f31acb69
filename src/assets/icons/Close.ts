import { lineIcon } from './drawing';

export const Close = lineIcon('m4 4 16 16m0-16L4 20', { strokeWidth: 2.25, adjustable: true });
