import { lineIcon } from './drawing';

export const Pin = lineIcon(
  'M12 22S4 15.5 4 9.5a8 8 0 0 1 16 0c0 6-8 12.5-8 12.5zM9.2 9.5a2.8 2.8 0 1 0 5.6 0 2.8 2.8 0 1 0-5.6 0z',
);
