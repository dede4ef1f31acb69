import { lineIcon } from './drawing';

export const Shoe = lineIcon(
  'M2 7.5c1.5 1.3 3.8 1 5-.8l.8-1.2c1.8 3.6 4.8 5.6 9.2 6.3 3.2.5 5 2 5 4.2v3H2zm0 8h19.8M10.6 9.3l1.8-1.5m.9 3.1 1.6-1.6',
);
