import { lineIcon } from './drawing';

export const Credential = lineIcon(
  'M4 4.5h16a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2zm2.1 5.8a1.9 1.9 0 1 0 3.8 0 1.9 1.9 0 1 0-3.8 0zM5 16a3.1 3.1 0 0 1 6 0m3.5-6H18m-3.5 4H18',
);
