import { lineIcon } from './drawing';

export const labelLines =
  'M4.5 3h7.3l9.2 9.2a1.6 1.6 0 0 1 0 2.3L14.5 21a1.6 1.6 0 0 1-2.3 0L3 11.8V4.5A1.5 1.5 0 0 1 4.5 3zm2.1 4.8a1.2 1.2 0 1 0 2.4 0 1.2 1.2 0 1 0-2.4 0z';

export const Label = lineIcon(labelLines);
