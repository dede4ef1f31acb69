import { lineIcon } from './drawing';

export const ScanIcon = lineIcon(
  'M2.5 7V4.5a2 2 0 0 1 2-2H7m10 0h2.5a2 2 0 0 1 2 2V7m0 10v2.5a2 2 0 0 1-2 2H17m-10 0H4.5a2 2 0 0 1-2-2V17M7 7.5v9m3.3-9v9m3.4-9v9m3.3-9v9',
);
