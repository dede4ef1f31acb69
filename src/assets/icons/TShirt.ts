import { lineIcon } from './drawing';

export const TShirt = lineIcon(
  'M8.5 3 3.2 5.7 1.5 11 6 12.2V21h12v-8.8l4.5-1.2-1.7-5.3L15.5 3a3.6 3.6 0 0 1-7 0z',
);
