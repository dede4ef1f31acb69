import { lineIcon } from './drawing';

export const Card = lineIcon(
  'M4 4.5h16a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2zm-2 5h20M6 15h4',
);
