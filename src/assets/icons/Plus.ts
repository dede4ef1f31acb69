import { lineIcon } from './drawing';

export const Plus = lineIcon('M12 3v18m-9-9h18', { strokeWidth: 2.25 });
