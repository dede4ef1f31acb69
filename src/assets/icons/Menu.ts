import { lineIcon } from './drawing';

export const Menu = lineIcon('M2.5 5.5h19M2.5 12h19m-19 6.5h19', { strokeWidth: 2 });
