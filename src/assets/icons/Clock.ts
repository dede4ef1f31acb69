import { lineIcon } from './drawing';

export const clockLines = 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm10-5.5V12l3.8 2.3';

export const Clock = lineIcon(clockLines);
