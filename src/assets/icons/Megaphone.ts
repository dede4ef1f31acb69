import { lineIcon } from './drawing';

export const Megaphone = lineIcon(
  'M3 9.8v3.9a1.8 1.8 0 0 0 1.8 1.8H9l9 4.5V3.5L9 8H4.8A1.8 1.8 0 0 0 3 9.8zm3.5 5.7L7.7 21h3l-1.2-5.5m11.8-6V14',
);
