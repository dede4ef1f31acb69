import { lineIcon } from './drawing';

export const User = lineIcon(
  'M7.2 7.3a4.8 4.8 0 1 0 9.6 0 4.8 4.8 0 1 0-9.6 0zM3 21.5a9 7.3 0 0 1 18 0',
);
