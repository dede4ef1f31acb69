import { lineIcon } from './drawing';

export const Email = lineIcon(
  'M4 4.5h16a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2zM2.7 6l9.3 7 9.3-7',
);
