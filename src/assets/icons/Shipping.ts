import { lineIcon } from './drawing';

export const Shipping = lineIcon(
  'M10 5.5h10.5A1.5 1.5 0 0 1 22 7v10.5a1.5 1.5 0 0 1-1.5 1.5H10a1.5 1.5 0 0 1-1.5-1.5V7A1.5 1.5 0 0 1 10 5.5zm5.2 0v5M1.5 9h4m-2 4h2m-3 4h3',
);
