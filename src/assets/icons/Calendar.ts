import { lineIcon } from './drawing';

export const calendarLines =
  'M5 4.5h14a2 2 0 0 1 2 2V19a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V6.5a2 2 0 0 1 2-2zM3 10h18M8 2.5v4m8-4v4M14.3 14h2.4a.3.3 0 0 1 .3.3v2.4a.3.3 0 0 1-.3.3h-2.4a.3.3 0 0 1-.3-.3v-2.4a.3.3 0 0 1 .3-.3z';

export const Calendar = lineIcon(calendarLines);
