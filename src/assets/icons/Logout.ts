import { lineIcon } from './drawing';

export const Logout = lineIcon('M10 3H5.5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2H10m6-14 5 5-5 5m5-5H9.5');
