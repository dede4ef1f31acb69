import { discIcon } from './drawing';

export const CheckWithBackground = discIcon('m4 12.8 5.3 5.3L20 6.5', { strokeWidth: 2.5 });
