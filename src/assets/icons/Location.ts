import { lineIcon } from './drawing';

export const Location = lineIcon(
  'M12 17.5s-6-5.2-6-9.7a6 6 0 0 1 12 0c0 4.5-6 9.7-6 9.7zm-2-9.7a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM6.5 16c-2.4.5-4 1.4-4 2.5 0 2 4.2 3.5 9.5 3.5s9.5-1.5 9.5-3.5c0-1.1-1.6-2-4-2.5',
);
