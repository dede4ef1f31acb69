import { lineIcon } from './drawing';

export const FireIcon = lineIcon(
  'M10.5 2C11.3 6 5 9 5 15a7 7 0 0 0 14 0c0-3-1.5-5.5-3-7-.3 1.8-1 2.8-2 3.3.3-3.5-1-7.3-3.5-9.3z',
);
