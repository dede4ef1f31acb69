import { lineIcon } from './drawing';

export const Info = lineIcon(
  'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm10-1v5.8m-.25-9.5h.5M12 7.05v.5',
);
