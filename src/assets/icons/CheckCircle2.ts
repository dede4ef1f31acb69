import { lineIcon } from './drawing';

export const CheckCircle2 = lineIcon(
  'M16.84 7.17a3.2 3.2 0 0 1 0 5.66 3.2 3.2 0 0 1-4.01 4.01 3.2 3.2 0 0 1-5.66 0 3.2 3.2 0 0 1-4.01-4.01 3.2 3.2 0 0 1 0-5.66 3.2 3.2 0 0 1 4.01-4.01 3.2 3.2 0 0 1 5.66 0 3.2 3.2 0 0 1 4.01 4.01zM7 10.2l2.1 2.1L13.2 8',
  { box: [20, 20], strokeWidth: 2, color: 'none' },
);
