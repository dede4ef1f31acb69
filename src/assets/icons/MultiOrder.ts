import { lineIcon } from './drawing';

export const MultiOrder = lineIcon(
  'M3 9.5h11l1.1 10a1.4 1.4 0 0 1-1.4 1.5H3.3a1.4 1.4 0 0 1-1.4-1.5zm2.7 2.7V8.7a2.8 2.8 0 0 1 5.6 0v3.5m1-6.4h7.2l1.8 10.3a1.4 1.4 0 0 1-1.4 1.6h-1.5M13 5.8a2.8 2.8 0 0 1 4.6-2.1 2.8 2.8 0 0 1 1 2.1v2.5',
);
