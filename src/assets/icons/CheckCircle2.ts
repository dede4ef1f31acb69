import { lineIcon } from './drawing';

export const CheckCircle2 = lineIcon(
  'M17.3 6.98a3.3 3.3 0 0 1 0 6.04 3.3 3.3 0 0 1-4.28 4.28 3.3 3.3 0 0 1-6.04 0 3.3 3.3 0 0 1-4.28-4.28 3.3 3.3 0 0 1 0-6.04A3.3 3.3 0 0 1 6.98 2.7a3.3 3.3 0 0 1 6.04 0 3.3 3.3 0 0 1 4.28 4.28zM7 10.2l2.1 2.1L13.2 8',
  { box: [20, 20], strokeWidth: 2, color: 'none' },
);
