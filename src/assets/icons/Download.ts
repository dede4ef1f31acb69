import { lineIcon } from './drawing';

export const downloadLines =
  'M12 3v12m-5-4.7 5 5 5-5M3.5 16.5V19a2 2 0 0 0 2 2h13a2 2 0 0 0 2-2v-2.5';

export const Download = lineIcon(downloadLines);
