import { lineIcon } from './drawing';

export const refreshLines =
  'M20.7 10.5A8.9 8.9 0 0 0 5.3 6.1L3 8.5M3 3v5.5h5.5m-5.2 5a8.9 8.9 0 0 0 15.4 4.4l2.3-2.4m0 5.5v-5.5h-5.5';

export const Refresh = lineIcon(refreshLines);
