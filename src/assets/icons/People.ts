import { lineIcon } from './drawing';

export const People = lineIcon(
  'M5 8a4 4 0 1 0 8 0 4 4 0 1 0-8 0zM1.5 20.5a7.5 7.5 0 0 1 15 0M16 4.2a4 4 0 0 1 0 7.6m2.5 2.5a7.5 7.5 0 0 1 4 6.2',
);
