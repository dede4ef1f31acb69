import { lineIcon } from './drawing';

export const Pencil = lineIcon(
  'm3 21 1.2-5.2L16.3 3.7a2.4 2.4 0 0 1 3.4 0l.6.6a2.4 2.4 0 0 1 0 3.4L8.2 19.8zM13.8 6.2l4 4',
);
