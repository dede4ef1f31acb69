import { lineIcon } from './drawing';

export const Store = lineIcon(
  'M4.3 3h15.4L22 8.5H2zM2 8.5a3.33 3.33 0 0 0 6.67 0 3.33 3.33 0 0 0 6.66 0 3.33 3.33 0 0 0 6.67 0M4 11.8V20a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1v-8.2M9.5 21v-5.5h5V21',
);
