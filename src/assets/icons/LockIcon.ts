import { lineIcon } from './drawing';

export const LockIcon = lineIcon(
  'M5.5 9h9a1.5 1.5 0 0 1 1.5 1.5v5a1.5 1.5 0 0 1-1.5 1.5h-9A1.5 1.5 0 0 1 4 15.5v-5A1.5 1.5 0 0 1 5.5 9zM7 9V6a3 3 0 0 1 6 0v3',
  { box: [20, 20], strokeWidth: 1, adjustable: true },
);
