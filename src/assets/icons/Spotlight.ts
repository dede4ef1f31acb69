import { lineIcon } from './drawing';

export const Spotlight = lineIcon(
  'M8.5 2.5h7v4.3l2.3 4.7H6.2l2.3-4.7zM6.5 15l-3 6m8.5-6v6.5m5.5-6.5 3 6M8.5 6.8h7',
);
