import { lineIcon } from './drawing';

export const Home = lineIcon(
  'M2.5 11.3 12 3l9.5 8.3M5 9.2v10.3A1.5 1.5 0 0 0 6.5 21h11a1.5 1.5 0 0 0 1.5-1.5V9.2M9.6 21v-6.5h4.8V21',
);
