import { lineIcon } from './drawing';

export const CircleInfo = lineIcon(
  'M1.5 10a8.5 8.5 0 1 0 17 0 8.5 8.5 0 1 0-17 0zm8.5-.4v4.2m0-7.5v.01',
  { box: [20, 20], strokeWidth: 2, color: 'none' },
);
